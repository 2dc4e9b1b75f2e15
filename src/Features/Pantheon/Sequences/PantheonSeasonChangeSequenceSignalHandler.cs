/*
 * Shows the panel for an ended season and pays its rewards when the panel calls back. Run opens
 * the panel from the saved summary; Pay first lets the repository catch up, then claims the
 * season's key in SharedRewards, marks the popup as shown and opens the rewards. Each path through
 * Pay that does not throw completes the signal, either directly or by way of the rewards.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Data;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Rewards;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;
using Brimvale.UI.Purchases;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Pantheon.Sequences;

/// <summary>Tells how a season ended, and pays the rewards of the highest league that the player has reached.</summary>
public sealed class PantheonSeasonChangeSequenceSignalHandler(SignalBus signalBus, IPantheonSeasonService season, IPanelService panels,
    IRewardsService rewards, ITutorialService tutorial, IDataHandler saves, Scheduler scheduler, SharedRewards shared, Container container)
    : SequenceSignalHandler<QueryPantheonSeasonChangeSequenceSignal, RunPantheonSeasonChangeSequenceSignal>(signalBus)
{
    /// <summary>
    /// The longest wait for news from other devices; after it, payment goes on with what is known
    /// here.
    /// </summary>
    const float PatienceSeconds = 3;

    protected override bool ShouldRun => tutorial.GetPantheonIntroCompleted() && tutorial.GetPantheonGameplayCompleted()
        && tutorial.GetPantheonArmoryCompleted() && season.ShouldShowSeasonChangedPopup;

    protected override void Run(RunPantheonSeasonChangeSequenceSignal signal)
    {
        var summary = season.PreviousSeasonSummary;
        // A season without a match earns nothing, but the panel still opens.
        var earned = summary is { HasPlayedAtLeastOneMatch: true } ? RewardsOf(summary.HighestReachedLeagueType) : [];
        panels.Open<IUIPantheonSeasonEndedPanel>(new UIPantheonSeasonEndedPanelData(
            () => Pay().LogFailure(), summary?.HighestLeagueName ?? "", summary?.WonBattlesCount ?? 0, summary?.LeaguePosition ?? 0,
            earned.Count > 0));

        async Task Pay()
        {
            // It may have been paid on another device while the panel was open. The next one shall hear of this one as soon.
            var hearing = season.CatchUp();
            var spinner = hearing.IsCompleted ? null : WaitingSpinner.Open(panels);
            await Task.WhenAny(hearing, scheduler.RealDelay(PatienceSeconds));
            // Each read of the summary makes a new copy, and records compare by value, so this
            // asks whether the same season is still unpaid. Thanks to the short circuit, the key
            // is taken only if there is something to pay.
            var isFirst = earned.Count > 0 && season.PreviousSeasonSummary == summary
                && await shared.Take($"season-{season.PreviousSeasonSummaryId}");
            spinner?.Close();
            // Read again because the summary may have changed during the wait for the key. If it
            // has, the newer one is left unmarked and can have its own panel.
            var isOwed = season.PreviousSeasonSummary == summary;
            if (isOwed) season.MarkSeasonChangedPopupShown();
            // If the key was already taken, the season is still marked as shown but pays nothing
            // here.
            if (!isOwed || !isFirst) signal.OnCompleted();
            else rewards.OpenRewards(earned, EAnalyticsPlacementType.pantheon_season_reward, signal.OnCompleted);
            saves.SendEverything().LogFailure();
        }
    }

    List<IReward> RewardsOf(EPantheonLeagueType league)
    {
        var definitions = season.AllLeagueItems.FirstOrDefault(item => item.LeagueType == league)?.SeasonEndRewardDefinitions ?? [];
        // Empty definitions are skipped, and rewards that are not available are left out, which
        // can leave the list empty.
        return [.. definitions.SelectMany(definition => definition?.GetReward(container) ?? []).Where(reward => reward.IsAvailable())];
    }
}
