using System.Collections;
using Brimvale.Common.Sequence;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Sequence;

/// <summary>What a trigger hands to its run signal, for the feature's handler to report back with.</summary>
public sealed record SequenceRun(
    ISequenceTrigger Trigger, Action OnCompleted, Action<bool> SetIsCompleted, Action<bool> SetShouldBreakAfterComplete);

/// <summary>
/// A place in a queue for a feature that the queue's owner doesn't know: it asks and runs through the feature's pair of signals.
/// While the feature has no handler the answer is no.
/// </summary>
public class SignalSequenceTrigger(SignalBus signalBus, Func<Action<bool>, ISequenceQuery> query, Func<SequenceRun, object> run)
    : ISequenceTrigger
{
    bool _isRunning;

    public Action? OnFinishedDelegate { get; set; }
    public bool IsCompleted { get; set; }
    public bool ShouldBreakSequenceAfterComplete { get; private set; }

    /// <summary>Whether the rest of the queue is dropped after this sequence, unless its handler says otherwise.</summary>
    public bool EndsQueue { get; init; }

    /// <summary>False for the run signals that carry no completion callback.</summary>
    public bool WaitsForCompletion { get; init; } = true;

    public bool ShouldTriggerSequence
    {
        get
        {
            var answer = false;
            if (!_isRunning) signalBus.Fire(query(result => answer = result));
            return answer;
        }
    }

    public IEnumerator TriggerSequence()
    {
        var isOver = !WaitsForCompletion;
        _isRunning = true;
        ShouldBreakSequenceAfterComplete = EndsQueue;
        try
        {
            signalBus.Fire(run(new SequenceRun(
                this, () => isOver = true, done => IsCompleted = done, stop => ShouldBreakSequenceAfterComplete = stop)));
            yield return Wait.Until(() => isOver);
        }
        finally
        {
            _isRunning = false;
        }
    }
}
