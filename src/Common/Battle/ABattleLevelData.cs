using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Campaign;
using Brimvale.Common.Data;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Units;

namespace Brimvale.Common.Battle;

/// <summary>One battle of any mode, as far as it can be resumed. A mode that saves its battle derives its document from it.</summary>
public abstract class ABattleLevelData : BaseData
{
    [Range(0, 9999)] public int ChapterIndex;
    public int WaveIndex;
    public int ExperienceBalls;
    public int TolvatRaceBalls;
    public int ReviveUsedCount;
    public int AllSkillsForRVUsedCount;
    public int ExpensiveRVUsedCount;

    /// <summary>The hero as it entered the battle: what the player gains meanwhile does not reach a resumed one.</summary>
    public UnitWithStats? PlayerUnitWithStats;

    public List<UnitWithStats>? PetUnitsWithStats;
    public List<AcquiredSkillCardData> AcquiredSkillCards = [];

    /// <summary>Every pick in order, also those that were revoked.</summary>
    public List<string> AcquiredSkillIDCardsByWave = [];

    /// <summary>The take-all offers that were shown.</summary>
    public List<TakeAllData> TakeAllDatas = [];

    /// <summary>The cards that were shown since the last report, as are the next two lists.</summary>
    public List<string> SkillSelectionCardsShown = [];

    public List<TakeAllData> TakenTakeAllDatas = [];

    /// <summary>The cards that were bought with a video.</summary>
    public List<SkillCardPurchaseData> TakenSkillPurchaseDatas = [];

    public BallsLevelsData? BallsLevelsData;
    public int NbRefreshButtonClicked;
    public BattleResumePoint ResumePoint = new();

    public int GetSkillCardActivationCount(string skillCardId) => Find(skillCardId)?.Level ?? 0;

    public void AcquireSkill(string skillCardId)
    {
        AcquiredSkillIDCardsByWave.Add(skillCardId);
        if (Find(skillCardId) is { } card) card.Level++;
        else AcquiredSkillCards.Add(new AcquiredSkillCardData(skillCardId, level: 1));
    }

    public void RevokeSkill(string skillCardId)
    {
        if (Find(skillCardId) is not { } card) return;
        card.Level--;
        if (card.Level <= 0) AcquiredSkillCards.Remove(card);
    }

    /// <summary>Two battles cannot be mixed: the other one holds.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = (ABattleLevelData)data;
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
        TakeAllDatas = other.TakeAllDatas;
        SkillSelectionCardsShown = other.SkillSelectionCardsShown;
        TakenTakeAllDatas = other.TakenTakeAllDatas;
        TakenSkillPurchaseDatas = other.TakenSkillPurchaseDatas;
        BallsLevelsData = other.BallsLevelsData;
        NbRefreshButtonClicked = other.NbRefreshButtonClicked;
        ResumePoint = other.ResumePoint;
    }

    AcquiredSkillCardData? Find(string skillCardId) => AcquiredSkillCards.Find(card => card.SkillCardId == skillCardId);
}
