namespace Zarnok.Live.Utils;

/// <summary>Runs actions one after the other; each calls <see cref="InvokeNext"/> when it is done.</summary>
public sealed class ActionQueue
{
    readonly Queue<Action> _actions = [];
    Action? _currentAction;

    public void EnqueueAction(Action action)
    {
        _actions.Enqueue(action);
        if (_currentAction is null) InvokeNext();
    }

    public void InvokeNext()
    {
        if (_actions.TryDequeue(out _currentAction)) _currentAction();
    }
}
