/*
 * Runs the state of one battle for every mode. InitializeBattle resumes a saved level or begins
 * and fills a new one, then resets what lives only in the service. Nearly all getters and setters
 * work on Level, so a mode that keeps its battle elsewhere overrides Level together with
 * BeginLevel, TryResume, Save and Record. Plain setters change the running level without saving
 * it; only changes sent through Record are meant to reach the save at once.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.ProgressionLog;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Stages;
using Brimvale.Common.Units;

namespace Brimvale.Common.Battle;

/// <summary>
/// What the battle services of all modes share. A mode says who fights, where and against whom; its battle lives in memory unless it
/// overrides <see cref="Level"/> and <see cref="Save"/>.
/// </summary>
public abstract partial class ABattleService : IMainChaptersBattleService
{
    /// <summary>
    /// Exists from the start, so that Level is not null before the first battle.
    /// </summary>
    ABattleLevelData _unsaved = new UnsavedLevel();
    IDifficultySettingsService _difficulty;
    Lazy<ICardUpgradeService> _cardUpgrades;
    ICustomLogService _customLog;
    /// <summary>
    /// Kept outside the level, as is the progress below, so a resumed battle starts its wave again
    /// from subwave 0.
    /// </summary>
    int _subwaveIndex;
    float _subwaveProgress;
    int _rerollsMade;

    public event Action? OnWaveIndexChanged;
    public event Action? OnSubWaveIndexChanged;
    public event Action? OnCurrentSubwaveProgressChanged;
    public event Action<int>? OnExperienceBallsChanged;
    public event Action? OnTolvatRaceBallsChanged;

    /// <summary>The running battle.</summary>
    protected virtual ABattleLevelData Level => _unsaved;

    protected IBattleStatisticsContainer Statistics { get; private set; }

    protected ILog Log { get; private set; }

    /// <summary>
    /// This and the overload that takes the pets must both have run before a new battle is
    /// initialized.
    /// </summary>
    void Construct(IDifficultySettingsService difficulty, IBattleStatisticsContainer statistics, Lazy<ICardUpgradeService> cardUpgrades,
        ICustomLogService customLog, ILog log) =>
        (_difficulty, Statistics, _cardUpgrades, _customLog, Log) = (difficulty, statistics, cardUpgrades, customLog, log);

    public virtual void InitializeBattle(bool isChapterLevelInProgress)
    {
        // Resuming is tried only if the caller reports a battle in progress; if TryResume finds
        // none, a new one begins after all.
        if (!isChapterLevelInProgress || !TryResume())
        {
            // BeginLevel runs first and must make its result the one that Level returns, because
            // the lines below write through Level. The filling has to set the hero, whose stats
            // are read next.
            InitializeNewLevelData(BeginLevel());
            // Written directly, so neither the limit nor OnExperienceBallsChanged applies to the
            // starting amount.
            Level.ExperienceBalls = (int)GetPlayerUnitWithStats().StatsContainer[SA.XPOnStageStart];
            SetWaveIndex(0);
            Save();
        }

        // From here on new and resumed battles are treated alike. Progress is reset before the
        // subwave, so handlers of OnSubWaveIndexChanged already read 0.
        SetCurrentSubwaveProgress(0);
        SetSubwaveIndex(0);
        ResetCardSelectionDuration();
        Statistics.Clear();
        // Clear leaves the hero id alone, so it is set here for each battle.
        Statistics.PlayerHeroId = GetPlayerUnitWithStats().UnitDefinitionId;
        _customLog.ClearCustomLog();
    }

    public abstract StageInfo GetStageInfo();

    public abstract IChapterDefinition GetChapterDefinition();

    public virtual void CloseBattle() { }

    public virtual void Save() { }

    public virtual bool HasBattleToResume() => false;

    public BattleResumePoint GetResumePoint() => Level.ResumePoint;

    /// <summary>
    /// Changes only the running level; a save has to follow for the point to last.
    /// </summary>
    public void SetResumePoint(BattleResumePoint resumePoint) => Level.ResumePoint = resumePoint;

    public int GetChapterIndex() => Level.ChapterIndex;
    public int GetWaveIndex() => Level.WaveIndex;
    public int GetSubwaveIndex() => _subwaveIndex;
    public float GetCurrentSubwaveProgress() => _subwaveProgress;
    /// <summary>
    /// The index counts from 0, so of 10 waves only index 9 is the boss wave: 9 + 1 == 10.
    /// </summary>
    public virtual bool IsCurrentWaveIsBoss() => GetWaveIndex() + 1 == GetStageInfo().Waves.Count;

    public virtual UnitDefinition? FindBoss() => GetStageInfo().FindBoss(GetWaveIndex(), GetSubwaveIndex());

    /// <summary>
    /// The top wave is updated while Level still holds the old index, and the event comes last so
    /// that handlers read the new one. It is raised even if the index stays the same.
    /// </summary>
    public virtual void SetWaveIndex(int waveIndex)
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

    /// <summary>
    /// Does nothing unless a mode overrides it. SetWaveIndex passes the index being entered, which
    /// equals the number of waves before it.
    /// </summary>
    public virtual void TryIncreaseTopCompletedWave(int wave) { }

    /// <summary>Null before the very first battle.</summary>
    public UnitWithStats GetPlayerUnitWithStats() => Level.PlayerUnitWithStats!;

    public virtual StatScalers GetStatScalersForSkillCards() =>
        _difficulty.GetRequiredStatsForChapterIndex(GetChapterIndex()).GetPlayerStatScalers();

    public int GetExperienceBalls() => Level.ExperienceBalls;
    public int GetTolvatRaceBalls() => Level.TolvatRaceBalls;

    public void SetExperienceBalls(int amount)
    {
        // Taken before the write, which would make it 0. Going from 50 to 80 reports 30, measured
        // on the requested amount and not on the limited one.
        var change = amount - Level.ExperienceBalls;
        Level.ExperienceBalls = LimitExperienceBalls(amount);
        OnExperienceBallsChanged?.Invoke(change);
    }

    public void SetTolvatRaceBalls(int tolvatRaceBalls)
    {
        Level.TolvatRaceBalls = tolvatRaceBalls;
        OnTolvatRaceBallsChanged?.Invoke();
    }

    public virtual void AcquireSkill(ISkillCardDefinition definition) => Level.AcquireSkill(definition.GetDefinitionId());
    public virtual void RevokeSkill(ISkillCardDefinition definition) => Level.RevokeSkill(definition.GetDefinitionId());
    public List<string> GetAcquiredSkillCardIds() => Level.AcquiredSkillCards.ConvertAll(card => card.SkillCardId);
    /// <summary>
    /// Gives 0 for a card that is not held.
    /// </summary>
    public int GetSkillActivationCount(ISkillCardDefinition definition) => Level.GetSkillCardActivationCount(definition.GetDefinitionId());

    public int GetNumberOfRerollsMade() => _rerollsMade;
    public void SetNumberOfRerollsMade(int count) => _rerollsMade = count;
    public int GetReviveUsedCount() => Level.ReviveUsedCount;
    public void SetReviveUsedCount(int count) => Level.ReviveUsedCount = count;
    public int GetAllSkillsForRVUsedCount() => Level.AllSkillsForRVUsedCount;
    public void SetAllSkillsForRVUsedCount(int count) => Level.AllSkillsForRVUsedCount = count;
    public int GetExpensiveRVUsedCount() => Level.ExpensiveRVUsedCount;
    public void SetExpensiveRVUsedCount(int count) => Level.ExpensiveRVUsedCount = count;
    public virtual int GetNbRefreshButtonClicked() => Level.NbRefreshButtonClicked;
    /// <summary>
    /// Goes through Record, unlike the setters above, so an overriding mode can count the click in
    /// its save too. The change increments whichever level it is given.
    /// </summary>
    public virtual void IncrementNbRefreshButtonClicked() => Record(level => level.NbRefreshButtonClicked++);
    public BallsLevelsData? GetBallsLevelsData() => Level.BallsLevelsData;
    public virtual void SetBallsLevelsData(BallsLevelsData snapshotToData) => Level.BallsLevelsData = snapshotToData;

    /// <summary>
    /// The assignment also yields the result, so both the out value and the answer are false.
    /// </summary>
    public virtual bool CanSpawnPurpleStars(out bool smallMod) => smallMod = false;

    /// <summary>Fills in the hero, the pets and the chapter of a new battle.</summary>
    protected abstract void InitializeNewLevelData(ABattleLevelData level);

    /// <summary>Makes an empty battle the running one.</summary>
    protected virtual ABattleLevelData BeginLevel() => _unsaved = new UnsavedLevel();

    /// <summary>Makes the saved battle the running one, if there is one.</summary>
    protected virtual bool TryResume() => false;

    /// <summary>Makes a change that a resumed battle keeps although no save point has come since.</summary>
    protected virtual void Record(Action<ABattleLevelData> change) => change(Level);

    /// <summary>How much of such an amount the purse holds.</summary>
    protected virtual int LimitExperienceBalls(int amount) => amount;

    /// <summary>
    /// Adds nothing; it only makes the abstract level something that can be created.
    /// </summary>
    sealed class UnsavedLevel : ABattleLevelData;
}
