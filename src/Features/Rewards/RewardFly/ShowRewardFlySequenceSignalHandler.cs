/*
 * Opens the fly panel as a step of a signal sequence, provided that rewards are queued.
 */
using Brimvale.Common.PanelService;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Rewards.Fly;

public sealed class ShowRewardFlySequenceSignalHandler(SignalBus signalBus, IRewardFlyService flights, IPanelService panels, ILog log)
    : SequenceSignalHandler<QueryShowRewardFlySequenceSignal, RunShowRewardFlySequenceSignal>(signalBus)
{
    protected override bool ShouldRun => flights.HasPendingRewards;

    protected override void Run(RunShowRewardFlySequenceSignal signal)
    {
        // Checked again here, because the queue may have been emptied since ShouldRun was last
        // read.
        if (!ShouldRun) return;
        log.Info("[ShowRewardFlyTrigger] Opening RewardFlyPanel");
        panels.Open<IRewardFlyPanel>(new RewardFlyPanelData());
    }
}
