using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Rewards.Icons;

/// <summary>Back in the hub, lets the rewards that the last screen has left fly to their counters.</summary>
public sealed class RewardIconsSequenceSignalHandler(SignalBus signalBus, IRewardIconsService icons)
    : SequenceSignalHandler<QueryShowRewardIconsSequenceSignal, RunShowRewardIconsSequenceSignal>(signalBus)
{
    protected override bool ShouldRun => icons.PendingRewards.Count > 0;

    protected override void Run(RunShowRewardIconsSequenceSignal signal)
    {
        icons.AnimateRewards([.. icons.PendingRewards]);
        icons.ClearPendingRewards();
    }
}
