/*
 * Opens the Tolvat race's rankings when the race has finished with its reward unclaimed; the panel
 * gets the callback that completes the step.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PanelService;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Events.Sequences;

public sealed class TolvatRaceClaimRewardSequenceSignalHandler(SignalBus signalBus, ITolvatRaceService race, IPanelService panels,
    IDateTimeService time)
    : SequenceSignalHandler<QueryTolvatRaceClaimRewardSequenceSignal, RunTolvatRaceClaimRewardSequenceSignal>(signalBus)
{
    protected override bool ShouldRun => time.ServerTimeAvailable && race.EventState == LiveEventState.FinishedUnclaimed;

    protected override void Run(RunTolvatRaceClaimRewardSequenceSignal signal)
    {
        // The update is requested before the panel opens, but nothing here awaits a result.
        race.ForceUpdateEvent();
        panels.Open<IUITolvatRaceRankingsPanel>(new UITolvatRaceRankingsPanelData(signal.OnCompleted));
    }
}
