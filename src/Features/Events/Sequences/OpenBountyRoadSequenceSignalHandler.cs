/*
 * Opens the bounty road panel when the road is available, its offer has changed and a battle has
 * started since the last change of items. The battle flag links these: battle signals set it, and
 * a change of items clears it.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Events.Sequences;

/// <summary>Shows a new road after the next battle. It is bound game-wide, to hear of battles. No queue asks for it.</summary>
public sealed class OpenBountyRoadSequenceSignalHandler(SignalBus signalBus, ITutorialService tutorial, IBountyRoadService road,
    ScenePanels panels) : SequenceSignalHandler<QueryOpenBountyRoadSequenceSignal, RunOpenBountyRoadSequenceSignal>(signalBus)
{
    bool _isBattleStarted;

    protected override bool ShouldRun => road.GetIsAvailable() && road.GetIsOfferChanged() && _isBattleStarted;

    public override void Dispose()
    {
        road.OnAllBountyRoadItemsChanged -= ForgetBattle;
        base.Dispose();
    }

    protected override void ListenToMore()
    {
        // A battle counts only if the first road was already started by then. The |= keeps an
        // earlier true, so a later battle can't undo it.
        Listen<BattleStartedSignal>(_ => _isBattleStarted |= tutorial.GetIsBountyRoadCompleted());
        road.OnAllBountyRoadItemsChanged += ForgetBattle;
    }

    protected override void Run(RunOpenBountyRoadSequenceSignal signal) =>
        panels.Current?.OpenAsync<IBountyRoadPanel>(panelData: new UIBountyRoadPanelData(signal.OnCompleted)).LogFailure();

    /// <summary>
    /// Items that change after a battle need another: battle, change, query gives false; one more
    /// battle makes it true.
    /// </summary>
    void ForgetBattle() => _isBattleStarted = false;
}
