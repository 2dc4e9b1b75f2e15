/*
 * Puts the lessons into the queue and carries the panels' highlight routines to the handlers that
 * teach them. A panel calls SetDelegate, which fires a signal with the routine and keeps nothing;
 * when the lesson's turn comes, the base class fires the query and then the run signal, and waits
 * for OnCompleted. Lessons that point at a main menu tab also pass run.Trigger, since the tab
 * routine takes an ISequenceTrigger. The callbacks in the run signal decide what a handler can
 * report: completion, and for some whether the queue stops.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.Sequence;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Sequence;

// The lessons. Panels hand them their ways of pointing at things, which go on to the lesson's handler as signals.

public sealed class PlayChapterSequenceTriggerRevamp(SignalBus bus)
    : SignalSequenceTrigger<QueryPlayChapterSequenceSignal>(bus,
        run => new RunPlayChapterSequenceSignal(run.OnCompleted, run.SetShouldBreakAfterComplete, run.SetIsCompleted));

/// <summary>
/// The handler gets only OnCompleted, so it can change neither IsCompleted nor the break flag
/// through its run signal, and the queue goes on afterwards.
/// </summary>
public sealed class OpenTutorialPackSequenceTriggerRevamp(SignalBus bus)
    : SignalSequenceTrigger<QueryOpenTutorialPackSequenceSignal>(bus, run => new RunOpenTutorialPackSequenceSignal(run.OnCompleted)),
        IHighlightRectTransformDelegate
{
    /// <summary>
    /// Null is passed on like any routine, which is how a panel withdraws its highlight from the
    /// handler.
    /// </summary>
    public void SetDelegate(Action<Action>? routine) => Fire(new SetOpenTutorialPackHighlightSignal(routine));
}

/// <summary>
/// Has no EndsQueue, because the handler decides on each run through SetShouldBreakAfterComplete.
/// The report has to come before OnCompleted, as the runner reads the flag once the wait is over.
/// It also outlasts the run: after a true, a later run that reports nothing ends the queue too.
/// </summary>
public sealed class CardUpgradeSequenceTriggerRevamp(SignalBus bus)
    : SignalSequenceTrigger<QueryCardUpgradeSequenceSignal>(bus,
        run => new RunCardUpgradeSequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted, run.SetShouldBreakAfterComplete)),
        IHighlightMainMenuTabDelegate, IHighlightRectTransformDelegate
{
    /// <summary>
    /// A bare null fits both overloads and does not compile on the class type, so clear a routine
    /// through its interface or with a typed null.
    /// </summary>
    public void SetDelegate(Action<EMainMenuPanels, Action, ISequenceTrigger>? routine) =>
        Fire(new SetCardUpgradeHighlightTabSignal(routine));
    public void SetDelegate(Action<Action>? routine) => Fire(new SetCardUpgradeHighlightSignal(routine));
}

/// <summary>
/// As with the card lesson, the handler reports whether the queue stops; until it does, the queue
/// goes on.
/// </summary>
public sealed class JokersSequenceTriggerRevamp(SignalBus bus)
    : SignalSequenceTrigger<QueryJokersSequenceSignal>(bus,
        run => new RunJokersSequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted, run.SetShouldBreakAfterComplete)),
        IHighlightMainMenuTabDelegate, IHighlightRectTransformDelegate
{
    public void SetDelegate(Action<EMainMenuPanels, Action, ISequenceTrigger>? routine) => Fire(new SetJokersHighlightTabSignal(routine));
    public void SetDelegate(Action<Action>? routine) => Fire(new SetJokersHighlightSignal(routine));
}

/// <summary>
/// Takes two routines of the same type for two different targets, each sent with its own signal, so
/// the handler can hold both at once.
/// </summary>
public sealed class CollectLevelUpRewardsSequenceTriggerRevamp(SignalBus bus)
    : SignalSequenceTrigger<QueryCollectLevelUpRewardsSequenceSignal>(bus,
        run => new RunCollectLevelUpRewardsSequenceSignal(run.OnCompleted)),
        IHighlightRectTransformDelegate
{
    public void SetDelegate(Action<Action>? routine) => Fire(new SetCollectLevelUpRewardsHighlightSignal(routine));
    /// <summary>
    /// Not part of IHighlightRectTransformDelegate, so a panel needs this concrete type to set it.
    /// </summary>
    public void SetPlayerLevelDisplayDelegate(Action<Action>? routine) => Fire(new SetCollectLevelUpRewardsDisplaySignal(routine));
}

/// <summary>
/// The break flag starts as true, and the run signal gives the handler no means to change it. If
/// this lesson and the gear lesson are both due and this one comes first, the gear lesson is not
/// even asked until the queue is run again.
/// </summary>
public sealed class HeroesSequenceTriggerRevamp(SignalBus bus)
    : SignalSequenceTrigger<QueryHeroesSequenceSignal>(bus,
        run => new RunHeroesSequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted), ESequenceOption.EndsQueue),
        IHighlightMainMenuTabDelegate, IHighlightRectTransformDelegate
{
    public void SetDelegate(Action<EMainMenuPanels, Action, ISequenceTrigger>? routine) => Fire(new SetHeroesHighlightTabSignal(routine));
    public void SetDelegate(Action<Action>? routine) => Fire(new SetHeroesHighlightSignal(routine));
}

/// <summary>
/// No tab routine here, so the run signal leaves out run.Trigger and carries only the two
/// callbacks.
/// </summary>
public sealed class SeasonPassSequenceTriggerRevamp(SignalBus bus)
    : SignalSequenceTrigger<QuerySeasonPassSequenceSignal>(bus, run => new RunSeasonPassSequenceSignal(run.OnCompleted, run.SetIsCompleted),
        ESequenceOption.EndsQueue),
        IHighlightRectTransformDelegate
{
    public void SetDelegate(Action<Action>? routine) => Fire(new SetSeasonPassHighlightSignal(routine));
}

/// <summary>
/// Accepts three kinds of routine: one for a tab and two for highlights. Each has its own signal,
/// so setting one does not replace another.
/// </summary>
public sealed class GearSequenceTriggerRevamp(SignalBus bus)
    : SignalSequenceTrigger<QueryGearSequenceSignal>(bus,
        run => new RunGearSequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted), ESequenceOption.EndsQueue),
        IHighlightMainMenuTabDelegate, IBreakableHighlightRectTransformDelegate, IHighlightRectTransformDelegate
{
    public void SetDelegate(Action<EMainMenuPanels, Action, ISequenceTrigger>? routine) => Fire(new SetGearHighlightTabSignal(routine));
    /// <summary>
    /// The callback given to this routine takes a bool, so the panel can report an outcome and not
    /// just that the highlight is over. Overloads are chosen by that parameter type, so a wrongly
    /// typed routine would go out with the other signal.
    /// </summary>
    public void SetDelegate(Action<Action<bool>>? routine) => Fire(new SetGearBreakableHighlightSignal(routine));
    public void SetDelegate(Action<Action>? routine) => Fire(new SetGearHighlightSignal(routine));
}

/// <summary>
/// The query and run signals say SGearEnhancement but the highlight signals only SGear; a search
/// for one name misses the other.
/// </summary>
public sealed class SGearEnhancementSequenceTriggerRevamp(SignalBus bus)
    : SignalSequenceTrigger<QuerySGearEnhancementSequenceSignal>(bus,
        run => new RunSGearEnhancementSequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted), ESequenceOption.EndsQueue),
        IHighlightMainMenuTabDelegate, IBreakableHighlightRectTransformDelegate, IHighlightRectTransformDelegate
{
    public void SetDelegate(Action<EMainMenuPanels, Action, ISequenceTrigger>? routine) => Fire(new SetSGearHighlightTabSignal(routine));
    public void SetDelegate(Action<Action<bool>>? routine) => Fire(new SetSGearBreakableHighlightSignal(routine));
    public void SetDelegate(Action<Action>? routine) => Fire(new SetSGearHighlightSignal(routine));
}

/// <summary>
/// Built like the gear lesson but with signals of its own, so routines set here never reach the
/// gear handler.
/// </summary>
public sealed class PetsSequenceTriggerRevamp(SignalBus bus)
    : SignalSequenceTrigger<QueryPetsSequenceSignal>(bus,
        run => new RunPetsSequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted), ESequenceOption.EndsQueue),
        IHighlightMainMenuTabDelegate, IBreakableHighlightRectTransformDelegate, IHighlightRectTransformDelegate
{
    public void SetDelegate(Action<EMainMenuPanels, Action, ISequenceTrigger>? routine) => Fire(new SetPetsHighlightTabSignal(routine));
    public void SetDelegate(Action<Action<bool>>? routine) => Fire(new SetPetsBreakableHighlightSignal(routine));
    public void SetDelegate(Action<Action>? routine) => Fire(new SetPetsHighlightSignal(routine));
}

public sealed class SkinsSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QuerySkinsSequenceSignal>(bus,
        run => new RunSkinsSequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted), ESequenceOption.EndsQueue),
        IHighlightMainMenuTabDelegate, IHighlightRectTransformDelegate
{
    public void SetDelegate(Action<EMainMenuPanels, Action, ISequenceTrigger>? routine) => Fire(new SetSkinsHighlightTabSignal(routine));
    public void SetDelegate(Action<Action>? routine) => Fire(new SetSkinsHighlightSignal(routine));
}

/// <summary>
/// Only a tab routine can be set; any pointing beyond the tab would need another interface and
/// signal.
/// </summary>
public sealed class ShopSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryShopSequenceSignal>(bus,
        run => new RunShopSequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted), ESequenceOption.EndsQueue),
        IHighlightMainMenuTabDelegate
{
    public void SetDelegate(Action<EMainMenuPanels, Action, ISequenceTrigger>? routine) => Fire(new SetShopHighlightTabSignal(routine));
}

/// <summary>
/// The lesson, not the popup: OpenDailyGiftSequenceTrigger asks with a different query and cannot
/// report completion.
/// </summary>
public sealed class DailyGiftSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryDailyGiftSequenceSignal>(bus, run => new RunDailyGiftSequenceSignal(run.OnCompleted, run.SetIsCompleted),
        ESequenceOption.EndsQueue),
        IHighlightRectTransformDelegate
{
    public void SetDelegate(Action<Action>? routine) => Fire(new SetDailyGiftHighlightSignal(routine));
}

public sealed class GuildSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryGuildSequenceSignal>(bus, run => new RunGuildSequenceSignal(run.OnCompleted, run.SetIsCompleted),
        ESequenceOption.EndsQueue),
        IHighlightRectTransformDelegate
{
    public void SetDelegate(Action<Action>? routine) => Fire(new SetGuildHighlightSignal(routine));
}

/// <summary>
/// SetIsCompleted writes to this trigger's IsCompleted, which does not affect whether it is due;
/// only the handler's answer to the query and IsRunning do.
/// </summary>
public sealed class MiningSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryMiningSequenceSignal>(bus, run => new RunMiningSequenceSignal(run.OnCompleted, run.SetIsCompleted),
        ESequenceOption.EndsQueue),
        IHighlightRectTransformDelegate
{
    public void SetDelegate(Action<Action>? routine) => Fire(new SetMiningHighlightSignal(routine));
}

/// <summary>
/// Unlike the lessons just above, it neither ends the queue nor reports IsCompleted, so the next
/// trigger is asked as soon as OnCompleted has been called and the trigger removed.
/// </summary>
public sealed class SpeedBoostTutorialSequenceTriggerRevamp(SignalBus bus)
    : SignalSequenceTrigger<QuerySpeedBoostTutorialSequenceSignal>(bus, run => new RunSpeedBoostTutorialSequenceSignal(run.OnCompleted)),
        IHighlightRectTransformDelegate
{
    public void SetDelegate(Action<Action>? routine) => Fire(new SetSpeedBoostHighlightSignal(routine));
}
