/*
 * Records a lost chapter and then shows it. Before its first yield, Play logs the loss, counts it
 * in the statistics and the losing streak, ends the chapter's progress and claims the rewards.
 * Only then come the defeat, the result panel between two ad calls, the unlocked cards and a
 * possible speed boost, and Exit closes the state.
 */
using System.Collections;
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Players;
using Brimvale.Common.ProgressionLog;
using Brimvale.Common.Rewards;
using Brimvale.Common.SpeedBoost;
using Brimvale.Common.Tutorial;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Battle.Flow;

public sealed class LoseState(
    IMainChapterService chapters, IMainChapterRewardsService chapterRewards, IRewardsService rewards, ICardsUnlockService cards,
    ISpeedBoostService speedBoost, BattleInterstitials interstitials, GameConfig config, SignalBus signals,
    IMainChapterAnalytics analytics, IPlayerStatisticService statistics, IProgressionLogService progressionLog,
    ITutorialAnalyticsService funnel)
    : RewardingResultState(EAnalyticsPlacementType.main_chapter_lose)
{
    protected override IEnumerator Play()
    {
        // The chapter counts from 1 and the wave from 0, hence the corrections below: a fall in
        // the fourth wave of chapter 3 is logged as chapter 2, wave 3, and the panel is given wave
        // 4.
        var (chapter, wave, waves) = (Battle.GetChapterIndex() + 1, Battle.GetWaveIndex(), Battle.GetStageInfo().Waves.Count);
        progressionLog.LogChapterLose(chapter - 1, wave);
        analytics.LogWaveLose();
        statistics.RegisterLose(chapter - 1);
        funnel.TrackChapterStep(ITutorialAnalyticsService.CHAPTER_LOST, chapter);
        chapters.IncrementLoseStreak();
        chapters.SetIsChapterLevelInProgress(false);
        var unlocked = UnlockedBy(cards, () => cards.TryUnlockForParameters(CardUnlockType.MainChapterOnLose, chapter));
        var claimed = ClaimAllRewards(chapterRewards.TakeLoseRewards(wave));
        // Asked before the boost is claimed, and the claimed list then carries the answer to the
        // end of the sequence.
        var earnsSpeedBoost = config.EarlySpeedBoostConfig.ShouldShowSpeedBoostAfterFirstLoss && !speedBoost.IsUnlocked();
        var boost = earnsSpeedBoost ? Claim(rewards.CreateSpeedBoostReward()) : [];
        signals.Fire<ChapterLoseSignal>();

        yield return ShowDefeat();

        interstitials.TriggerBeforeResultAd(isWin: false);
        yield return Panels.Show<ILosePanel>(onClose =>
            new LosePanelData(wave + 1, waves, Battle.GetTolvatRaceBalls(), claimed, ClaimDoubleRewards, onClose));
        yield return ShowUnlocked(unlocked);
        // An empty list, when no boost was earned, skips the panel.
        if (boost is [var info, ..])
            yield return Panels.Show<IRewardPanel>(onClose => new UIRewardPanelData(info, onClose, showSummaryContainer: true));

        yield return interstitials.TriggerAfterResultAd(isWin: false);
        Exit();
    }
}
