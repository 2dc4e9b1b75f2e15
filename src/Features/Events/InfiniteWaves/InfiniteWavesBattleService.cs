/*
 * Runs the battle side of the wave event. InitializeBattle first lays out all waves of the run
 * from the campaign's stages, then starts or resumes the level through the base class. From there
 * SetWaveIndex follows the progress, adjusts the chapter and reports the score, until WinStage or
 * LoseStage closes the attempt. The stage and the list of chapters are filled together and share
 * their indexes, while the repository holds what must survive a restart.
 */
using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Heroes;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.Stages;
using Brimvale.Common.Units;

namespace Brimvale.Features.Events.InfiniteWaves;

/// <summary>Strings the campaign's repeating waves into one stage, saves the run, and tells the event how far it has come.</summary>
public sealed class InfiniteWavesBattleService(InfiniteWavesLevelRepository repository, IInfiniteWavesService waves,
    InfiniteWavesConfig config, WavePowerTable powers, StagesContainer stages, IMainChapterService chapters, IHeroesService heroes,
    IMainChapterMetaStatsProvider metaStats, IDifficultySettingsService difficulty, Lazy<IGameFlowService> gameFlow)
    : ABattleService, IInfiniteWavesBattleService
{
    const int WAVE_RANGE_SIZE = 5, WAVES_FIRST_BLOCK = 15, CHAPTER_WAVE_INDEX_FOR_BOSS_BLOCK = 10;

    StageInfo _stageInfo = new();
    /// <summary>
    /// Entry i is the chapter that wave i of _stageInfo was taken from; the two lists may only grow
    /// together.
    /// </summary>
    List<int> _enemyChapterByWaveIndex = [];
    /// <summary>
    /// Kept as a float so that short frames add up; only whole seconds are written to the event's
    /// SessionLength.
    /// </summary>
    float _sessionDuration;

    public event Action<int>? OnChapterIndexChanged;

    public int DesiredFinalChapter => config.DesiredFinalWave;

    protected override ABattleLevelData Level => repository.Data;

    public override void InitializeBattle(bool isChapterLevelInProgress)
    {
        if (!waves.IsInProgress) throw new InvalidOperationException("[InfiniteWavesBattleService]: incorrect event initialization");
        FillRevampWaveEnemies();
        // Has to be read before any SetWaveIndex, which writes this field back to
        // waves.SessionLength and would otherwise wipe the saved time of a resumed run.
        _sessionDuration = isChapterLevelInProgress ? waves.SessionLength : 0;
        base.InitializeBattle(isChapterLevelInProgress);
        // A saved index may lie past the end if fewer waves can be built now than when it was
        // saved, so it is held to the last one. Setting it also brings chapter and score up to
        // date.
        if (isChapterLevelInProgress) SetWaveIndex(Math.Min(GetWaveIndex(), _stageInfo.Waves.Count - 1));
        waves.SetPlayingState(PlayingState.InProgress);
    }

    // A sound file may still name a hero that this build doesn't have; such an attempt begins anew.
    public override bool HasBattleToResume() => waves.PlayingState == PlayingState.InProgress
        && repository.Saved is { WaveIndex: >= 0, PlayerUnitWithStats: { StatsContainer: not null } hero } saved
        && saved.CanBeResumed() && saved.RoundId == waves.AttemptRoundId && heroes.GetHeroDefinition(hero.UnitDefinitionId) != null;

    public override void CloseBattle() => repository.Close();
    public override void Save() => repository.SaveSnapshot();
    public override StageInfo GetStageInfo() => _stageInfo;
    public override bool IsCurrentWaveIsBoss() => false;
    public override bool CanSpawnPurpleStars(out bool smallMod) => smallMod = true;

    public override IChapterDefinition GetChapterDefinition() => chapters.GetChapterDefinition(GetChapterIndexForWave(GetWaveIndex()));

    /// <summary>
    /// Goes by the league's table and not by the filled list, because the list is empty until
    /// InitializeBattle has run. Without a battle to resume it answers for the first wave.
    /// </summary>
    public IChapterDefinition GetCurrentChapterDefinition() =>
        chapters.GetChapterDefinition(GetChapterForWaveRange(HasBattleToResume() ? repository.Saved.WaveIndex : 0));

    /// <summary>
    /// Waves beyond the built list fall back to the league's table, so an index past the end still
    /// has a chapter.
    /// </summary>
    public int GetChapterIndexForWave(int waveIndex) =>
        waveIndex < _enemyChapterByWaveIndex.Count ? _enemyChapterByWaveIndex[waveIndex] : GetChapterForWaveRange(waveIndex);

    public BigFloat GetWavePower(int waveIndex) => powers.GetWavePower(waves.GetCurrentLeague(), waveIndex);

    /// <summary>
    /// Uses the scalable chapter, which stops following the waves after the first block, so the
    /// cards' scaling doesn't jump with each later change of chapter.
    /// </summary>
    public override StatScalers GetStatScalersForSkillCards() =>
        difficulty.GetRequiredStatsForChapterIndex(repository.Data.ScalableChapterIndex).GetPlayerStatScalers();

    public override void SetBallsLevelsData(BallsLevelsData snapshotToData) => repository.SetBallsLevelsData(snapshotToData);

    public override void SetWaveIndex(int waveIndex)
    {
        base.SetWaveIndex(waveIndex);
        // Nothing below happens while the chapter stays the same. A new one resets the count of
        // AllSkillsForRV uses and tells the listeners.
        if (GetChapterIndexForWave(waveIndex) is var chapter && chapter != GetChapterIndex())
        {
            (Level.ChapterIndex, Level.AllSkillsForRVUsedCount) = (chapter, 0);
            // Wave indexes 0 to 14 carry the scalable chapter along; from 15 on it keeps its last
            // value, though ChapterIndex goes on changing.
            if (waveIndex < WAVES_FIRST_BLOCK) repository.Data.ScalableChapterIndex = chapter;
            OnChapterIndexChanged?.Invoke(chapter);
        }
        // The time is stored before the score is submitted, so that the event already has the
        // current length at that point.
        waves.SessionLength = (int)_sessionDuration;
        waves.SubmitProgressScore(waveIndex);
    }

    public void UpdateSessionLength(float time) => _sessionDuration += time;
    public void WinStage() => EndAttempt(config.MaxPossibleWaves);
    /// <summary>
    /// The index counts from zero and so equals the number of waves cleared: losing on index 12,
    /// the thirteenth wave, gives 12.
    /// </summary>
    public void LoseStage() => EndAttempt(GetWaveIndex());
    public void GoToMainMenu() => gameFlow.Value.GoToInfiniteWavesMainMenuScenePreloader();

    protected override ABattleLevelData BeginLevel() => repository.Begin();
    protected override bool TryResume() => repository.TryResume();

    protected override void InitializeNewLevelData(ABattleLevelData level)
    {
        var stats = metaStats.GetMetaStatsContainer().CreateRuntimeStatsContainer();
        // Folds the permanent bonuses into the base values, so the run starts from them as its own
        // ground level.
        stats.CollapseStatsIntoBaseValues();
        level.PlayerUnitWithStats = new UnitWithStats(chapters.GetEquippedHeroId(), stats);
        level.PetUnitsWithStats = CreateEquippedPetUnits();
        // Both chapters start out equal, and the round's id is stored with them because
        // HasBattleToResume refuses a battle whose round isn't that of the attempt.
        level.ChapterIndex = repository.Data.ScalableChapterIndex = GetChapterIndexForWave(0);
        (repository.Data.RoundId, repository.Data.RoundStart) = (waves.AttemptRoundId, waves.StartTime);
    }

    protected override void Record(Action<ABattleLevelData> change) => repository.Record(change);

    void EndAttempt(int wavesCleared)
    {
        waves.SessionLength = (int)_sessionDuration;
        waves.EndAttempt(wavesCleared);
        repository.End();
    }

    /// <summary>
    /// Every five waves move one place on in the league's list, which repeats when it ends. With
    /// places 3 and 7, wave index 12 gives 12 / 5 = 2, then 2 % 2 = 0, hence chapter 3. Chapters
    /// count from one, so the remainder is taken on the number less one: with 40 loopable stages,
    /// 45 becomes 5. A missing or empty list gives chapter 1.
    /// </summary>
    int GetChapterForWaveRange(int waveIndex) => config.GetLeagueEnemiesChapter(waves.GetCurrentLeague()) is [_, ..] places
        ? (places[waveIndex / WAVE_RANGE_SIZE % places.Count] - 1) % stages.GetLoopableStagesCount() + 1
        : 1;

    // The first fifteen waves are those of their number; every five after them are their chapter's last five, with its boss.
    void FillRevampWaveEnemies()
    {
        (_stageInfo, _enemyChapterByWaveIndex) = (new(), []);
        for (var wave = 0; wave < config.MaxPossibleWaves; wave++)
        {
            var chapter = GetChapterForWaveRange(wave);
            // Wave index 7 takes wave 7 of its chapter, while index 17 takes 10 + 17 % 5 = 12.
            // Later blocks thus use only indexes 10 to 14.
            var index = wave < WAVES_FIRST_BLOCK ? wave : CHAPTER_WAVE_INDEX_FOR_BOSS_BLOCK + wave % WAVE_RANGE_SIZE;
            // A stage without that wave is skipped in both lists, so the run gets shorter and the
            // waves after it move up by one.
            if (stages.GetWavesOnStageLoop(chapter - 1).ElementAtOrDefault(index) is not { } enemies) continue;
            _stageInfo.Waves.Add(enemies);
            _enemyChapterByWaveIndex.Add(chapter);
        }
    }
}
