/*
 * Gives the season and live-event features their places in a queue by naming, for each, the query
 * signal that asks whether it is due and the run signal that starts it. The base class does the
 * work: it fires the query, fires the run signal if the runner goes ahead, and waits until the
 * feature's handler calls OnCompleted. Without an option the queue then moves on to the next
 * trigger; EndsQueue stops it there, and StartsLate holds back the run signal.
 */
using Brimvale.Common.Sequence;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Sequence;

// Results, invitations and unfinished battles of the season and the live events.

public sealed class SeasonChangeSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QuerySeasonChangeSequenceSignal>(bus, run => new RunSeasonChangeSequenceSignal(run.OnCompleted));

/// <summary>
/// The queue waits without a time limit, so the handler has to call OnCompleted on each way out,
/// including when there turns out to be nothing to claim.
/// </summary>
public sealed class ChapterRaceClaimRewardSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryChapterRaceClaimRewardSequenceSignal>(bus,
        run => new RunChapterRaceClaimRewardSequenceSignal(run.OnCompleted));

public sealed class TolvatHighscoreClaimRewardSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryTolvatHighscoreClaimRewardSequenceSignal>(bus,
        run => new RunTolvatHighscoreClaimRewardSequenceSignal(run.OnCompleted));

public sealed class TolvatRaceClaimRewardSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryTolvatRaceClaimRewardSequenceSignal>(bus,
        run => new RunTolvatRaceClaimRewardSequenceSignal(run.OnCompleted));

public sealed class TolvatRaceNewTierSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryTolvatRaceNewTierSequenceSignal>(bus, run => new RunTolvatRaceNewTierSequenceSignal(run.OnCompleted)),
        IHighlightRectTransformDelegate
{
    /// <summary>
    /// Nothing is stored here: the routine, or null to withdraw it, goes straight out as a signal,
    /// so a handler has to be listening by then.
    /// </summary>
    public void SetDelegate(Action<Action>? routine) => Fire(new SetTolvatRaceNewTierHighlightSignal(routine));
}

/// <summary>
/// Its signals are the OpenTimedEvent pair, not a pair named after the trigger, so search for those
/// to find the handler.
/// </summary>
public sealed class OpenTolvatHighscoreJoinSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryOpenTimedEventSequenceSignal>(bus, run => new RunOpenTimedEventSequenceSignal(run.OnCompleted),
        ESequenceOption.EndsQueue);

public sealed class OpenBountyRoadSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryOpenBountyRoadSequenceSignal>(bus, run => new RunOpenBountyRoadSequenceSignal(run.OnCompleted));

public sealed class OpenBattleRushSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryOpenBattleRushSequenceSignal>(bus, run => new RunOpenBattleRushSequenceSignal(run.OnCompleted),
        ESequenceOption.EndsQueue);

public sealed class OpenGuildRaidBossSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryOpenGuildRaidBossSequenceSignal>(bus, run => new RunOpenGuildRaidBossSequenceSignal(run.OnCompleted),
        ESequenceOption.EndsQueue);

public sealed class OpenGuildBossRaidOnboardingSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryOpenGuildBossRaidOnboardingSequenceSignal>(bus,
        run => new RunOpenGuildBossRaidOnboardingSequenceSignal(run.OnCompleted), ESequenceOption.EndsQueue);

/// <summary>
/// The handler picks the ending. CompleteWithBreak(true) ends the queue, CompleteWithBreak(false)
/// lets it go on, and plain OnCompleted keeps whatever was reported last, which is false at first.
/// </summary>
public sealed class InfiniteWavesOpenResumeBattleSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryOpenInfiniteWavesResumeBattleSequenceSignal>(bus,
        run => new RunOpenInfiniteWavesResumeBattleSequenceSignal(run.CompleteWithBreak, run.OnCompleted));

public sealed class InfiniteWavesClaimRewardsSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryInfiniteWavesClaimRewardsSequenceSignal>(bus,
        run => new RunInfiniteWavesClaimRewardsSequenceSignal(run.OnCompleted));

/// <summary>
/// The query is answered before the wait for the end of the frame and is not repeated after it.
/// IsRunning is already true during the wait, so another queue gets a no.
/// </summary>
public sealed class InfiniteWavesLeaderboardSequenceTrigger(SignalBus bus)
    : SignalSequenceTrigger<QueryInfiniteWavesLeaderboardSequenceSignal>(bus,
        run => new RunInfiniteWavesLeaderboardSequenceSignal(run.OnCompleted), ESequenceOption.StartsLate);
