namespace Brimvale.Launcher.GameFlow.Signals;

/// <summary>A run signal that a handler answers with a routine.</summary>
public interface ISequenceRunSignal
{
    Action OnCompleted { get; }
}

/// <summary>The same for a lesson whose trigger remembers that it was seen through.</summary>
public interface ICompletableRunSignal : ISequenceRunSignal
{
    Action<bool> SetIsCompleted { get; }
}
