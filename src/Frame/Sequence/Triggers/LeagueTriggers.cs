/*
 * Connects the league's two lessons and its season change to their handlers by signals. Panels
 * hand a lesson their highlight routines through SetDelegate, which passes them on at once; the
 * run signal later starts the lesson, and its handler reports back through the callbacks. Both
 * lessons end the queue, while the season change lets it go on.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.Sequence;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Sequence;

// The league's lessons and the end of its season.

public sealed class PantheonSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryPantheonSequenceSignal>(bus,
        run => new RunPantheonSequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted), ESequenceOption.EndsQueue),
        IHighlightMainMenuTabDelegate, IHighlightRectTransformDelegate
{
    public void SetDelegate(Action<EMainMenuPanels, Action, ISequenceTrigger>? routine) => Fire(new SetPantheonHighlightTabSignal(routine));
    public void SetDelegate(Action<Action>? routine) => Fire(new SetPantheonHighlightSignal(routine));
}

/// <summary>
/// Several of these interfaces ask for the same SetDelegate(Action&lt;Action&gt;) signature, so one
/// public method cannot tell them apart.
/// </summary>
public sealed class PantheonArmorySequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryPantheonArmorySequenceSignal>(bus,
        run => new RunPantheonArmorySequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted), ESequenceOption.EndsQueue),
        IHighlightMainMenuTabDelegate, IHighlightRectTransformDelegate, IHighlightPantheonUnitDelegate, IHighlightPantheonBarracksDelegate,
        IHighlightPantheonEquipDelegate, IShowPantheonArmoryMessageDelegate
{
    public void SetDelegate(Action<EMainMenuPanels, Action, ISequenceTrigger>? routine) =>
        Fire(new SetPantheonArmoryHighlightTabSignal(routine));
    /// <summary>
    /// Serves IHighlightRectTransformDelegate, and is also what a call on the class itself reaches.
    /// </summary>
    public void SetDelegate(Action<Action>? routine) => Fire(new SetPantheonArmoryHighlightArmoryButtonSignal(routine));
    public void SetDelegate(Action<string, Action>? routine) => Fire(new SetPantheonArmoryHighlightUnitSignal(routine));
    /// <summary>
    /// Explicit, so it is reached only through the interface. The same call on a variable of the
    /// class type would set the armory button's routine instead.
    /// </summary>
    void IHighlightPantheonBarracksDelegate.SetDelegate(Action<Action>? routine) =>
        Fire(new SetPantheonArmoryHighlightBarracksSlotSignal(routine));
    void IHighlightPantheonEquipDelegate.SetDelegate(Action<Action>? routine) => Fire(new SetPantheonArmoryHighlightEquipSignal(routine));
    void IShowPantheonArmoryMessageDelegate.SetDelegate(Action<Action>? routine) => Fire(new SetPantheonArmoryShowMessageSignal(routine));
}

/// <summary>
/// StartsLate only delays the run signal to the end of the frame; the queue still waits for
/// OnCompleted.
/// </summary>
public sealed class PantheonSeasonChangeSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryPantheonSeasonChangeSequenceSignal>(bus, run => new RunPantheonSeasonChangeSequenceSignal(run.OnCompleted),
        ESequenceOption.StartsLate);
