using Zarnok.Analytics;

namespace Zarnok.Ombra.Internal;

/// <summary>Runs the library's events on the main thread. They wait until the client has started the library itself.</summary>
public sealed class OmbraEventExecutor(ILog log) : MainThreadExecutor(log)
{
    bool _isRunning;

    public void InitializeIfNeeded() => _isRunning = true;

    /// <summary>In the next frame, also when called on the main thread.</summary>
    public void ExecuteOnMainThread(Action? action)
    {
        if (action != null) ExecuteInUpdate(action);
    }

    public override void Tick()
    {
        if (_isRunning) base.Tick();
    }
}
