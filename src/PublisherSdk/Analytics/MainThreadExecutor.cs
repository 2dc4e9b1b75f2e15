using Brimvale.Engine.Injection;

namespace Zarnok.Analytics;

/// <summary>Brings work from other threads to the one on which it was made, in the order of arrival.</summary>
public class MainThreadExecutor(ILog log) : ITickable
{
    readonly int _mainThread = Environment.CurrentManagedThreadId;
    readonly List<Action> _queue = [];
    volatile bool _isQueueEmpty = true;

    public bool IsMainThread => Environment.CurrentManagedThreadId == _mainThread;

    /// <summary>At once on the main thread, else in its next frame.</summary>
    public void Execute(Action action)
    {
        if (IsMainThread) action();
        else ExecuteInUpdate(action);
    }

    /// <summary>As <see cref="Execute"/>, but a failure is logged and never reaches the caller.</summary>
    public void SafeExecute(Action action) => Execute(() => SafeInvoke(action));

    public void ExecuteInUpdate(Action action)
    {
        lock (_queue)
        {
            _queue.Add(action);
            _isQueueEmpty = false;
        }
    }

    public virtual void Tick()
    {
        if (_isQueueEmpty) return;
        Action[] due;
        lock (_queue)
        {
            due = [.. _queue];
            _queue.Clear();
            _isQueueEmpty = true;
        }

        foreach (var action in due) SafeInvoke(action);
    }

    void SafeInvoke(Action action)
    {
        try
        {
            action();
        }
        catch (Exception failure)
        {
            log.Error($"[{GetType().Name}] Exception during event execution: {failure}");
        }
    }
}
