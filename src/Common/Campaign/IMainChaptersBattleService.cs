using Brimvale.Common.Analytics;
using Brimvale.Common.Battle;
using Brimvale.Common.Pets;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Stages;
using Brimvale.Common.Units;

namespace Brimvale.Common.Campaign;

/// <summary>
/// The progress of the running battle in any mode, and the relay of its notifications. Chapters, waves and subwaves count from 0.
/// Game-wide it is the campaign's; the scene of another mode, and each lane, binds its own.
/// </summary>
public interface IMainChaptersBattleService : IBattleWithSkillCards, IBattleWithPets
{
    event Action? OnWaveIndexChanged;
    event Action? OnSubWaveIndexChanged;
    event Action? OnCurrentSubwaveProgressChanged;
    event Action? OnTolvatRaceBallsChanged;
    event Action? OnExperienceBallDropped;
    event Action<bool>? OnBattleUIVisibilityChangeTriggered;
    event Action<bool>? OnIsCollectingBallsChanged;

    /// <summary>Carries the count, where the balls are on the screen, and the count before bonuses.</summary>
    event Action<int, ScreenPoint[], int>? OnCollectBallsStartedWithCount;

    event Action? OnRunningStarted;
    event Action? OnNextWaveReached;
    event Action? OnBallsCollectStarted;
    event Action? OnBallsCollectEnded;
    event Action<bool>? OnHigscorePlaying;
    event Action<bool>? OnDeckUIToggled;

    /// <summary>Starts the selected chapter anew, or the saved battle at the beginning of its wave.</summary>
    void InitializeBattle(bool isChapterLevelInProgress);

    /// <summary>In the story, whose pets come only after its intro, makes them those of the battle; says whether it did.</summary>
    bool TryApplyBossLevelPetsAfterIntro();

    /// <summary>The battle's scene has gone, whether the battle has ended or not.</summary>
    void CloseBattle();

    /// <summary>Marks a point from which the battle can be resumed; most setters wait for it.</summary>
    void Save();

    /// <summary>Whether a battle is saved that has not ended.</summary>
    bool HasBattleToResume();

    /// <summary>Also answers before <see cref="InitializeBattle"/>, for the saved battle; without one its phase is the start.</summary>
    BattleResumePoint GetResumePoint();

    void SetResumePoint(BattleResumePoint resumePoint);

    int GetChapterIndex();

    /// <summary>The look and the music of the place where the current wave is fought.</summary>
    IChapterDefinition GetChapterDefinition();

    StageInfo GetStageInfo();
    int GetWaveIndex();
    void SetWaveIndex(int waveIndex);
    int GetSubwaveIndex();
    void SetSubwaveIndex(int subwaveIndex);
    float GetCurrentSubwaveProgress();
    void SetCurrentSubwaveProgress(float progress);
    bool IsCurrentWaveIsBoss();

    /// <summary>The boss of the present subwave, if it has one.</summary>
    UnitDefinition? FindBoss() => GetStageInfo().FindBoss(GetWaveIndex(), GetSubwaveIndex());

    /// <summary>Raises the campaign's best wave, unless this chapter was won before.</summary>
    void TryIncreaseTopCompletedWave(int wave);

    int GetTolvatRaceBalls();
    void SetTolvatRaceBalls(int tolvatRaceBalls);
    int GetReviveUsedCount();
    void SetReviveUsedCount(int count);

    /// <summary>How many cards were bought with a video in this battle.</summary>
    int GetExpensiveRVUsedCount();

    void SetExpensiveRVUsedCount(int count);
    int GetNbRefreshButtonClicked();
    void IncrementNbRefreshButtonClicked();

    /// <summary>None until the first board of the battle has been chosen.</summary>
    BallsLevelsData? GetBallsLevelsData();

    void SetBallsLevelsData(BallsLevelsData snapshotToData);

    bool CanSpawnPurpleStars(out bool smallMod);

    void RegisterTakeAllShown(TakeAllData takeAllData);
    void RegisterSkillSelectionCardsShown(IReadOnlyList<string> cardIds);

    /// <summary>The card was bought with a video.</summary>
    void RegisterTakenSkillCardPurchase(string cardId);

    /// <summary>The cards that were shown since it was last asked.</summary>
    List<AnalyticsCardsData> GetAnalyticsSkillSelectionCardsShown();

    /// <summary>Every take-all offer of the battle so far.</summary>
    List<AnalyticsTakeAllData> GetAnalyticsTakeAllData();

    List<AnalyticsTakeAllData> GetAndClearAnalyticsTakenTakeAllData();
    List<AnalyticsSkillCardPurchaseData> GetAndClearAnalyticsTakenSkillPurchaseData();

    /// <summary>Every pick in order, with the card's level in the collection.</summary>
    List<AnalyticsCardsData> GetEquippedCardsData();

    void RaiseExperienceBallDropped();
    void TriggerBattleUIVisibilityChange(bool show);
    void TriggerIsCollectingBallsChanged(bool isCollecting);
    void TriggerCollectBallsStartedWithCount(int count, ScreenPoint[] screenPositions, int baseCount);
    void RunningStarted();
    void NextWaveReached();
    void BallsCollectStarted();
    void BallsCollectEnded();
    void HigscorePlaying(bool done);
    void DeckUIToggled(bool value);

    void SetDeckResumeVisibilityData(float battlePhaseDurationSec, float panelVisibleDurationSec);
    float GetDeckResumeBattlePhaseDurationSec();
    float GetDeckResumePanelVisibleDurationSec();
    void AddCardSelectionDuration(float durationSec);
    float GetCardSelectionDurationSec();
    void ResetCardSelectionDuration();
}
