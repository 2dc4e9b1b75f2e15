using System.Collections;
using Brimvale.Common.Sequence;

namespace Brimvale.Features.Sequence;

/// <summary>Asks each trigger only when its turn has come, so that it sees what the earlier ones did.</summary>
public sealed class SequenceRunner : ISequencesRunner
{
    readonly List<ISequenceTrigger> _sequenceTriggers = [];

    public void Add(ISequenceTrigger sequenceTrigger) => _sequenceTriggers.Add(sequenceTrigger);
    public void Remove(ISequenceTrigger sequenceTrigger) => _sequenceTriggers.Remove(sequenceTrigger);
    public void AddRange(IEnumerable<ISequenceTrigger> sequenceTriggers) => _sequenceTriggers.AddRange(sequenceTriggers);

    /// <summary>A trigger that is playing goes on to its end.</summary>
    public void Clear() => _sequenceTriggers.Clear();

    public IEnumerator Run()
    {
        while (_sequenceTriggers is [var trigger, ..])
        {
            if (trigger.ShouldTriggerSequence)
            {
                yield return trigger.TriggerSequence();
                trigger.OnFinishedDelegate?.Invoke();
                if (trigger.ShouldBreakSequenceAfterComplete) yield break;
            }
            _sequenceTriggers.Remove(trigger);
        }
    }
}
