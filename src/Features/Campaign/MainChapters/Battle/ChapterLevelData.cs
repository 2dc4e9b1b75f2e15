using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.Data;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Units;

namespace Brimvale.Features.GameModes.MainChapters;

/// <summary>The unfinished chapter battle, as far as it can be resumed; it counts only while the campaign says that one is on.</summary>
public sealed class ChapterLevelData : BaseData
{
    public int ChapterIndex;
    public int WaveIndex;
    public int ExperienceBalls;
    public int TolvatRaceBalls;
    public int ReviveUsedCount;
    public int AllSkillsForRVUsedCount;
    public int ExpensiveRVUsedCount;

    /// <summary>The hero as it entered the chapter: what the player gains meanwhile does not reach a resumed battle.</summary>
    public UnitWithStats? PlayerUnitWithStats;

    public List<UnitWithStats>? PetUnitsWithStats;
    public List<AcquiredSkillCardData> AcquiredSkillCards = [];

    /// <summary>Every pick in order, also those that were revoked.</summary>
    public List<string> AcquiredSkillIDCardsByWave = [];

    public BallsLevelsData? BallsLevelsData;
    public int NbRefreshButtonClicked;
    public BattleResumePoint ResumePoint = new();

    /// <summary>Two battles cannot be mixed: the other copy's holds, unless this one has come further.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = (ChapterLevelData)data;
        var isAhead = (ChapterIndex, WaveIndex).CompareTo((other.ChapterIndex, other.WaveIndex)) > 0;
        if (other.PlayerUnitWithStats == null || isAhead) return;

        ChapterIndex = other.ChapterIndex;
        WaveIndex = other.WaveIndex;
        ExperienceBalls = other.ExperienceBalls;
        TolvatRaceBalls = other.TolvatRaceBalls;
        ReviveUsedCount = other.ReviveUsedCount;
        AllSkillsForRVUsedCount = other.AllSkillsForRVUsedCount;
        ExpensiveRVUsedCount = other.ExpensiveRVUsedCount;
        PlayerUnitWithStats = other.PlayerUnitWithStats;
        PetUnitsWithStats = other.PetUnitsWithStats;
        AcquiredSkillCards = other.AcquiredSkillCards;
        AcquiredSkillIDCardsByWave = other.AcquiredSkillIDCardsByWave;
        BallsLevelsData = other.BallsLevelsData;
        NbRefreshButtonClicked = other.NbRefreshButtonClicked;
        ResumePoint = other.ResumePoint;
    }
}
