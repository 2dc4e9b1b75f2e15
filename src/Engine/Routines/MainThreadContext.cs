using System.Collections.Concurrent;

namespace Brimvale.Engine;

/// <summary>Brings awaited work back to the thread that steps the world.</summary>
sealed class MainThreadContext(ILog log) : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> _posted = new();

    public ILog Log => log;

    public override void Post(SendOrPostCallback callback, object? state) => _posted.Enqueue((callback, state));
    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs what was posted before this call; what that posts in turn waits for the next frame.</summary>
    public void RunPosted()
    {
        if (_posted.IsEmpty) return;
        for (var due = _posted.Count; due > 0 && _posted.TryDequeue(out var work); due--)
        {
            try
            {
                work.Callback(work.State);
            }
            catch (OperationCanceledException)
            {
                // Its owner is gone and nobody waits for the rest.
            }
            catch (Exception failure)
            {
                log.Error(failure.ToString());
            }
        }
    }
}
