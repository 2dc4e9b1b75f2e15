/*
 * Records a won chapter and then shows it. Play runs RecordWin first, which saves the progress
 * and, on a first win, fills the two booster pack fields. Play reads those fields later, for the
 * win panel and for the pack opening, so the recording must stay ahead of the panels. The regular
 * rewards are claimed before the victory is shown, and Exit comes after the last ad call.
 */
using System.Collections;
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Players;
using Brimvale.Common.ProgressionLog;
using Brimvale.Common.Rewards;
using Brimvale.Common.Tutorial;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Battle.Flow;

public sealed class WinState(
    IMainChapterService chapters, IMainChapterRewardsService rewards, ICardsUnlockService cards, BattleInterstitials interstitials,
    SignalBus signals, IChapterRewardsService packs, IRewardIconsService icons, IPlayerStatisticService statistics,
    IProgressionLogService progressionLog, ITutorialAnalyticsService funnel, World world)
    : RewardingResultState(EAnalyticsPlacementType.main_chapter_win)
{
    /// <summary>
    /// Both lists stay empty when a chapter is replayed, and then no pack is opened.
    /// </summary>
    List<IRewardInfo> _boosterPackRewards = [];
    List<string> _boosterPackHistory = [];

    protected override IEnumerator Play()
    {
        // The whole recording runs inside the callback because the card unlock is one of its
        // steps; the cards themselves are shown after the win panel.
        var unlocked = UnlockedBy(cards, () => RecordWin(chapter: Battle.GetChapterIndex() + 1));
        var claimed = ClaimAllRewards(rewards.TakeWinRewards(Battle.GetChapterIndex()));
        signals.Fire<ChapterClearedSignal>();

        yield return ShowVictory();

        interstitials.TriggerBeforeResultAd(isWin: true);
        yield return Panels.Show<IWinPanel>(onClose =>
            new WinPanelData(claimed, ClaimDoubleRewards, onClose, Battle.GetTolvatRaceBalls(), _boosterPackHistory.FirstOrDefault()));
        yield return ShowUnlocked(unlocked);
        if (_boosterPackRewards.Count > 0 && _boosterPackHistory.Count > 0) yield return ShowPack(_boosterPackHistory[0]);

        yield return interstitials.TriggerAfterResultAd(isWin: true);
        Exit();
    }

    // The battle has no counters for what was in it, so that flies at home.
    IEnumerator ShowPack(string pack)
    {
        yield return Panels.Show<ICardPackOpenPanel>(onClose =>
            new CardPackOpenPanelData(pack, _boosterPackHistory, _boosterPackRewards, onClose));
        // Queued only once the pack panel has closed, with the centre of the screen as the
        // starting point for each icon.
        icons.AddPendingRewards(_boosterPackRewards.Select(reward => new RewardIconData(reward, world.Screen.Size / 2)));
    }

    void RecordWin(int chapter)
    {
        progressionLog.LogChapterWin(chapter - 1, Battle.GetWaveIndex());
        chapters.SetIsChapterLevelInProgress(false);
        if (chapters.GetLoseStreak(daily: false) > 0) cards.TryUnlockForParameters(CardUnlockType.MainChapterIfAttemptOverOne, chapter);
        // Compares with the old record, so it has to come before the record is raised. With 4 as
        // the top chapter, winning 5 collects a pack; winning 5 again does not.
        if (chapters.GetTopCompletedChapter() < chapter)
        {
            _boosterPackRewards = packs.CollectChapterRewards(chapter, out _boosterPackHistory);
            chapters.SetTopCompletedChapter(chapter);
            // The best wave is that of the first chapter not yet won, so a replay leaves it alone.
            chapters.SetTopCompletedWave(0);
        }

        chapters.IncrementWinStreak();
        // Replays move the selection too: winning chapter 2 again selects chapter 3.
        chapters.SetSelectedChapterLevel(chapter + 1);
        statistics.RegisterWin(chapter - 1);
        funnel.TrackChapterStep(ITutorialAnalyticsService.CHAPTER_WON, chapter);
    }
}
