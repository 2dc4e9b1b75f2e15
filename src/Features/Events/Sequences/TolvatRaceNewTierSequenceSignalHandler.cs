using System.Collections;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PanelService;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Events.Sequences;

/// <summary>Lets the runners on the race's widget move up, and shows the tiers if the player has reached a new one.</summary>
public sealed class TolvatRaceNewTierSequenceSignalHandler(SignalBus signalBus, ITolvatRaceService race, IPanelService panels,
    IDateTimeService time, Scheduler scheduler)
    : WaitingSequenceHandler<QueryTolvatRaceNewTierSequenceSignal, RunTolvatRaceNewTierSequenceSignal>(signalBus, scheduler)
{
    Action<Action>? _widgetAnimationTrigger;

    protected override bool ShouldRun => time.ServerTimeAvailable && race.EventState == LiveEventState.ActiveJoined;

    // Whoever has never looked at the race is not taken there.
    bool HasReachedANewTier => race is { EventState: LiveEventState.ActiveJoined, MyPlayer: { } player }
        && race.GetCachedPlayersTotalBalls().TryGetValue(player.PlayerID, out var seen)
        && race.GetTierForTotalCollectedBalls(seen) < player.TierReached;

    protected override void ListenToMore() =>
        Listen<SetTolvatRaceNewTierHighlightSignal>(signal => _widgetAnimationTrigger = signal.Delegate);

    protected override IEnumerator Play(RunTolvatRaceNewTierSequenceSignal signal)
    {
        race.ForceUpdateEvent();
        if (_widgetAnimationTrigger != null) yield return UntilDone(_widgetAnimationTrigger);
        if (HasReachedANewTier)
            yield return UntilDone(closed => panels.Open<IUITolvatRaceTiersPanel>(new UITolvatRaceTiersPanelData(closed)));
    }
}
