namespace Brimvale.Launcher.GameFlow.Signals;

/// <summary>
/// Asks a feature whether it has something to show. The handler answers at once; no answer means no. On a yes the feature's run signal
/// follows. Highlight signals hand the handler a panel's way of pointing at one of its elements.
/// </summary>
public interface ISequenceQuery
{
    Action<bool> OnResult { get; }
}
