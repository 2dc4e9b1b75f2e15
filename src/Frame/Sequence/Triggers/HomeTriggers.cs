/*
 * Queues what else can appear at home, each as a query and run pair handled by
 * SignalSequenceTrigger. They differ in how they leave the queue: some wait and go on, some end
 * it, and the two reward triggers do not wait at all.
 */
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Sequence;

// What else may greet the player at home.

public sealed class MigrationSequenceTriggerRevamp(SignalBus bus)
    : SignalSequenceTrigger<QueryMigrationSequenceSignal>(bus, run => new RunMigrationSequenceSignal(run.OnCompleted));

/// <summary>
/// The run signal carries no callback, so nothing could report the end. DoesNotWait is therefore
/// required: without it the queue would wait here forever.
/// </summary>
public sealed class ShowRewardIconsTriggerRevamp(SignalBus bus)
    : SignalSequenceTrigger<QueryShowRewardIconsSequenceSignal>(bus, _ => new RunShowRewardIconsSequenceSignal(),
        ESequenceOption.DoesNotWait);

public sealed class ShowRewardFlyTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryShowRewardFlySequenceSignal>(bus, _ => new RunShowRewardFlySequenceSignal(), ESequenceOption.DoesNotWait);

/// <summary>
/// Whether the queue goes on is known only once the handler has finished, so it reports that
/// through CompleteWithBreak instead of a fixed option.
/// </summary>
public sealed class OpenResumeBattleSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryOpenResumeBattleSequenceSignal>(bus,
        run => new RunOpenResumeBattleSequenceSignal(run.CompleteWithBreak, run.OnCompleted));

public sealed class PlayerLevelUpSequenceTriggerRevamp(SignalBus bus)
    : SignalSequenceTrigger<QueryPlayerLevelUpSequenceSignal>(bus, run => new RunPlayerLevelUpSequenceSignal(run.OnCompleted));

/// <summary>
/// EndsQueue keeps later triggers from being asked in the same run, so no further popup follows
/// this one directly.
/// </summary>
public sealed class OpenDailyGiftSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryOpenDailyGiftSequenceSignal>(bus, run => new RunOpenDailyGiftSequenceSignal(run.OnCompleted),
        ESequenceOption.EndsQueue);

public sealed class OpenFormPopupSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryOpenFormPopupSequenceSignal>(bus, run => new RunOpenFormPopupSequenceSignal(run.OnCompleted),
        ESequenceOption.EndsQueue);

public sealed class OpenPatchNotePopupSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryOpenPatchNotePopupSequenceSignal>(bus, run => new RunOpenPatchNotePopupSequenceSignal(run.OnCompleted),
        ESequenceOption.EndsQueue);

public sealed class OpenOffersSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryOpenOffersSequenceSignal>(bus, run => new RunOpenOffersSequenceSignal(run.OnCompleted));
