using System.Collections;

namespace Brimvale.Common.Sequence;

/// <summary>Something that may have to be shown to the player when its turn in a queue comes: a popup, a tutorial step.</summary>
public interface ISequenceTrigger
{
    /// <summary>Called by the runner when the sequence has played.</summary>
    Action? OnFinishedDelegate { get; set; }

    /// <summary>Whether there is something to show now; decided anew at every read.</summary>
    bool ShouldTriggerSequence { get; }

    /// <summary>Read after the sequence has played: true drops the rest of the queue.</summary>
    bool ShouldBreakSequenceAfterComplete { get; }

    IEnumerator TriggerSequence();
}

/// <summary>A trigger that remembers whether its lesson was seen through; the runner never asks.</summary>
public interface ICompletableSequenceTrigger : ISequenceTrigger
{
    bool IsCompleted { get; set; }
}

/// <summary>Plays a queue of triggers one after another.</summary>
public interface ISequencesRunner
{
    void Add(ISequenceTrigger sequenceTrigger);
    void Remove(ISequenceTrigger sequenceTrigger);
    void AddRange(IEnumerable<ISequenceTrigger> sequenceTriggers);
    IEnumerator Run();
}
