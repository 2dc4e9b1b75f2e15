using System.Collections;
using Brimvale.Common.Sequence;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Sequence;

/// <summary>What a trigger hands to its run signal, for the feature's handler to report back with.</summary>
public sealed record SequenceRun(
    ISequenceTrigger Trigger, Action OnCompleted, Action<bool> SetIsCompleted, Action<bool> SetShouldBreakAfterComplete)
{
    public void CompleteWithBreak(bool shouldBreak)
    {
        SetShouldBreakAfterComplete(shouldBreak);
        OnCompleted();
    }
}

public enum ESequenceOption
{
    None,

    /// <summary>Once it has played, the rest of the queue is dropped.</summary>
    EndsQueue,

    /// <summary>Its run signal carries no callback, and the queue goes on at once.</summary>
    DoesNotWait,

    /// <summary>Its run signal is fired at the end of the frame.</summary>
    StartsLate,
}

/// <summary>
/// A place in a queue for a feature that the queue's owner doesn't know: it asks and runs through the feature's pair of signals.
/// While the feature has no handler the answer is no, and so it is while the trigger plays in another queue.
/// </summary>
public class SignalSequenceTrigger<TQuery>(SignalBus signalBus, Func<SequenceRun, object> run, ESequenceOption option = default)
    : ICompletableSequenceTrigger where TQuery : ISequenceQuery
{
    public Action? OnFinishedDelegate { get; set; }
    public bool IsCompleted { get; set; }
    public bool IsRunning { get; private set; }

    /// <summary>What a handler has reported holds until it reports otherwise.</summary>
    public bool ShouldBreakSequenceAfterComplete { get; private set; } = option == ESequenceOption.EndsQueue;

    public bool ShouldTriggerSequence
    {
        get
        {
            var answer = false;
            Fire(Activator.CreateInstance(typeof(TQuery), (Action<bool>)(result => answer = result))!);
            return answer && !IsRunning;
        }
    }

    public IEnumerator TriggerSequence()
    {
        var isOver = option == ESequenceOption.DoesNotWait;
        IsRunning = true;
        try
        {
            if (option == ESequenceOption.StartsLate) yield return Wait.EndOfFrame;
            Fire(run(new SequenceRun(
                this, () => isOver = true, done => IsCompleted = done, stop => ShouldBreakSequenceAfterComplete = stop)));
            yield return Wait.Until(() => isOver);
        }
        finally
        {
            IsRunning = false;
        }
    }

    protected void Fire(object signal) => signalBus.Fire(signal);
}
