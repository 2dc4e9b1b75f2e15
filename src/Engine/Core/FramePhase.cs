namespace Brimvale.Engine;

/// <summary>A moment of the frame and those who act in it, in the order they joined. One that fails doesn't stop the others.</summary>
public sealed class FramePhase(ILog log)
{
    // Replaced on every change, so that joining or leaving during a run is safe.
    Action[] _actions = [];

    public void Add(Action action) => _actions = [.. _actions, action];

    public void Remove(Action action)
    {
        var index = Array.IndexOf(_actions, action);
        if (index >= 0) _actions = [.. _actions.AsSpan(0, index), .. _actions.AsSpan(index + 1)];
    }

    internal void Run()
    {
        foreach (var action in _actions) log.Guard(action);
    }
}
