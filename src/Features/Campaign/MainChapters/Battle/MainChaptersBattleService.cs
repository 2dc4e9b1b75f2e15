using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.Heroes;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Stages;
using Brimvale.Common.Units;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.GameModes.MainChapters;

public sealed partial class MainChaptersBattleService(MainChapterLevelRepository repository, IMainChapterService chapters,
    IMainChapterMetaStatsProvider metaStats, IDifficultySettingsService difficulty, IBattleStatisticsContainer statistics,
    IHeroesService heroes, ILog log) : IMainChaptersBattleService, IInitializable, IDisposable
{
    int _subwaveIndex;
    float _subwaveProgress;
    int _rerollsMade;

    public event Action? OnWaveIndexChanged;
    public event Action? OnSubWaveIndexChanged;
    public event Action? OnCurrentSubwaveProgressChanged;
    public event Action<int>? OnExperienceBallsChanged;
    public event Action? OnTolvatRaceBallsChanged;

    ChapterLevelData Level => repository.Data;

    public void Initialize()
    {
        chapters.OnChapterLevelEnded += repository.DropSnapshot;
        repository.WhenLoaded(DropBattleThatCannotBeResumed);
    }

    public void Dispose() => chapters.OnChapterLevelEnded -= repository.DropSnapshot;

    public void InitializeBattle(bool isChapterLevelInProgress)
    {
        if (!isChapterLevelInProgress || !repository.TryResume()) InitializeNewLevelData();

        SetCurrentSubwaveProgress(0);
        SetSubwaveIndex(0);
        ResetCardSelectionDuration();
        statistics.Clear();
        statistics.PlayerHeroId = GetPlayerUnitWithStats().UnitDefinitionId;
    }

    public void Save() => repository.SaveSnapshot();

    public BattleResumePoint GetResumePoint() => Level.ResumePoint;

    public void SetResumePoint(BattleResumePoint resumePoint) => Level.ResumePoint = resumePoint;

    public int GetChapterIndex() => Level.ChapterIndex;
    public StageInfo GetStageInfo() => chapters.GetStageInfoForChapter(GetChapterIndex() + 1)!;
    public int GetWaveIndex() => Level.WaveIndex;
    public int GetSubwaveIndex() => _subwaveIndex;
    public float GetCurrentSubwaveProgress() => _subwaveProgress;
    public bool IsCurrentWaveIsBoss() => GetWaveIndex() + 1 == GetStageInfo().Waves.Count;

    public void SetWaveIndex(int waveIndex)
    {
        TryIncreaseTopCompletedWave(waveIndex);
        Level.WaveIndex = waveIndex;
        OnWaveIndexChanged?.Invoke();
    }

    public void SetSubwaveIndex(int subwaveIndex)
    {
        _subwaveIndex = subwaveIndex;
        OnSubWaveIndexChanged?.Invoke();
    }

    public void SetCurrentSubwaveProgress(float progress)
    {
        _subwaveProgress = progress;
        OnCurrentSubwaveProgressChanged?.Invoke();
    }

    public void TryIncreaseTopCompletedWave(int wave)
    {
        var isNewChapter = chapters.GetTopCompletedChapter() <= GetChapterIndex();
        if (isNewChapter && chapters.GetTopCompletedWave() < wave) chapters.SetTopCompletedWave(wave);
    }

    /// <summary>Null before the very first battle.</summary>
    public UnitWithStats GetPlayerUnitWithStats() => Level.PlayerUnitWithStats!;

    public IReadOnlyList<UnitWithStats> GetPetUnitsWithStats() => Level.PetUnitsWithStats ?? [];
    public StatScalers GetStatScalersForSkillCards() =>
        difficulty.GetRequiredStatsForChapterIndex(GetChapterIndex()).GetPlayerStatScalers();

    public int GetExperienceBalls() => Level.ExperienceBalls;
    public int GetTolvatRaceBalls() => Level.TolvatRaceBalls;

    public void SetExperienceBalls(int amount)
    {
        var change = amount - Level.ExperienceBalls;
        Level.ExperienceBalls = amount;
        OnExperienceBallsChanged?.Invoke(change);
    }

    public void SetTolvatRaceBalls(int tolvatRaceBalls)
    {
        Level.TolvatRaceBalls = tolvatRaceBalls;
        OnTolvatRaceBallsChanged?.Invoke();
    }

    public void AcquireSkill(ISkillCardDefinition definition) => repository.AcquireSkill(definition.GetDefinitionId());
    public void RevokeSkill(ISkillCardDefinition definition) => repository.RevokeSkill(definition.GetDefinitionId());
    public List<string> GetAcquiredSkillCardIds() => Level.AcquiredSkillCards.ConvertAll(card => card.SkillCardId);
    public int GetSkillActivationCount(ISkillCardDefinition definition) =>
        repository.GetSkillCardActivationCount(definition.GetDefinitionId());

    public int GetNumberOfRerollsMade() => _rerollsMade;
    public void SetNumberOfRerollsMade(int count) => _rerollsMade = count;
    public int GetReviveUsedCount() => Level.ReviveUsedCount;
    public void SetReviveUsedCount(int count) => Level.ReviveUsedCount = count;
    public int GetAllSkillsForRVUsedCount() => Level.AllSkillsForRVUsedCount;
    public void SetAllSkillsForRVUsedCount(int count) => Level.AllSkillsForRVUsedCount = count;
    public int GetExpensiveRVUsedCount() => Level.ExpensiveRVUsedCount;
    public void SetExpensiveRVUsedCount(int count) => Level.ExpensiveRVUsedCount = count;
    public int GetNbRefreshButtonClicked() => Level.NbRefreshButtonClicked;
    public BallsLevelsData? GetBallsLevelsData() => Level.BallsLevelsData;
    public void SetBallsLevelsData(BallsLevelsData snapshotToData) => repository.SetBallsLevelsData(snapshotToData);
    public void IncrementNbRefreshButtonClicked() => repository.IncrementNbRefreshButtonClicked();

    public bool CanSpawnPurpleStars(out bool smallMod)
    {
        smallMod = false;
        return true;
    }

    // Its file may be sound and still name a hero or a wave that this build doesn't have.
    void DropBattleThatCannotBeResumed()
    {
        if (repository.Saved is not { PlayerUnitWithStats: { } hero } saved) return;

        var waves = saved.ChapterIndex < 0 ? 0 : chapters.GetStageInfoForChapter(saved.ChapterIndex + 1)?.Waves.Count;
        var hasHero = hero.StatsContainer != null && heroes.GetHeroDefinition(hero.UnitDefinitionId) != null;
        if (hasHero && saved.WaveIndex >= 0 && saved.WaveIndex < waves) return;

        log.Warning($"The saved battle of {hero.UnitDefinitionId} in wave {saved.WaveIndex + 1} can't be resumed, and is dropped.");
        repository.DropSnapshot();
    }

    void InitializeNewLevelData()
    {
        var stats = metaStats.GetMetaStatsContainer().CreateRuntimeStatsContainer();
        stats.CollapseStatsIntoBaseValues();
        repository.Begin(new ChapterLevelData
        {
            ChapterIndex = chapters.GetSelectedChapterLevel() - 1,
            PlayerUnitWithStats = new UnitWithStats(chapters.GetEquippedHeroId(), stats),
            PetUnitsWithStats = [],
            ExperienceBalls = (int)stats[SA.XPOnStageStart],
        });
        SetWaveIndex(0);
        Save();
    }
}
