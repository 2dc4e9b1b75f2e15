/*
 * Steps every unfinished routine once per Update and resumes those waiting for the frame's end in
 * EndFrame, which also clears out the finished ones. The task methods all go through For, which
 * wraps a wait in a small routine that completes the task.
 */
using System.Collections;

namespace Brimvale.Engine;

/// <summary>Runs routines, and lets tasks wait on the world's clocks. Both resume on the main thread, in the order they began.</summary>
public sealed class Scheduler(GameClock clock, ILog log)
{
    readonly List<Routine> _routines = [];

    internal GameClock Clock => clock;
    internal ILog Log => log;

    /// <summary>Runs a routine that belongs to no component, up to its first wait.</summary>
    public Routine Start(IEnumerator steps)
    {
        var routine = new Routine(this, steps);
        Begin(routine);
        return routine;
    }

    /// <summary>Waits in game time.</summary>
    public Task Delay(float seconds, CancellationToken cancel = default) => For(Wait.Seconds(seconds), cancel);

    public Task RealDelay(float seconds, CancellationToken cancel = default) => For(Wait.RealSeconds(seconds), cancel);
    public Task NextFrame(CancellationToken cancel = default) => For(Wait.NextFrame, cancel);
    public Task Until(Func<bool> condition, CancellationToken cancel = default) => For(Wait.Until(condition), cancel);
    public Task While(Func<bool> condition, CancellationToken cancel = default) => For(Wait.While(condition), cancel);

    public Task For(Wait wait, CancellationToken cancel = default)
    {
        if (cancel.IsCancellationRequested) return Task.FromCanceled(cancel);
        var completion = new TaskCompletionSource();
        var routine = Start(Complete(wait, completion));
        // The wait may already be over within Start, and then there is nothing to cancel.
        if (!cancel.CanBeCanceled || routine.IsDone) return completion.Task;
        var registration = cancel.Register(() =>
        {
            // Stopping leaves Complete at its yield, so it cannot set a result before the
            // cancellation does.
            routine.Stop();
            completion.TrySetCanceled(cancel);
        });
        // Drops the registration once the wait ends, or a long-lived token would hold on to every
        // past wait.
        routine.AsTask().ContinueWith(_ => registration.Unregister(), TaskContinuationOptions.ExecuteSynchronously);
        return completion.Task;
    }

    internal void Begin(Routine routine)
    {
        routine.Resume(atOnce: true);
        // A routine that ends before its first pause never enters the list.
        if (!routine.IsDone) _routines.Add(routine);
    }

    internal void Update()
    {
        // Count is read anew, so routines begun during the loop are visited too; a Wait they
        // yielded in this frame still holds them. Finished ones stay listed, which keeps the
        // indexes steady.
        for (var i = 0; i < _routines.Count; i++) _routines[i].Resume(atOnce: false);
    }

    internal void EndFrame()
    {
        // The count is fixed here, so a routine begun in this loop waits for the next frame's end.
        for (int i = 0, due = _routines.Count; i < due; i++)
        {
            if (_routines[i].AwaitsEndOfFrame) _routines[i].Resume(atOnce: true);
        }
        _routines.RemoveAll(static routine => routine.IsDone);
    }

    static IEnumerator Complete(Wait wait, TaskCompletionSource completion)
    {
        yield return wait;
        completion.TrySetResult();
    }
}
