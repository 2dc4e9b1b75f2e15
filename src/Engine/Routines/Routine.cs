using System.Collections;
using System.Runtime.CompilerServices;

namespace Brimvale.Engine;

/// <summary>
/// An iterator that runs over several frames. It yields null (one frame), a <see cref="Wait"/>, a task, a tween, a running routine,
/// or another iterator, which then runs in its place without costing a frame.
/// </summary>
public sealed class Routine
{
    readonly Scheduler _scheduler;
    readonly Stack<IEnumerator> _stack = new();
    TaskCompletionSource? _completion;
    object? _awaited;
    double _deadline;
    long _pausedInFrame;
    bool _isRunning;

    internal Routine(Scheduler scheduler, IEnumerator steps)
    {
        _scheduler = scheduler;
        _stack.Push(steps);
    }

    /// <summary>It has run to its end, failed or was stopped.</summary>
    public bool IsDone { get; private set; }

    /// <summary>An exception has ended it, which is logged.</summary>
    public bool HasFailed { get; private set; }

    internal bool AwaitsEndOfFrame => _awaited == Wait.EndOfFrame;

    /// <summary>Ends the routine where it stands; its finally blocks run.</summary>
    public void Stop()
    {
        if (IsDone) return;
        IsDone = true;
        if (!_isRunning) Unwind();
    }

    /// <summary>Completes when the routine is done, for whatever reason.</summary>
    public Task AsTask() => IsDone ? Task.CompletedTask : (_completion ??= new()).Task;

    public TaskAwaiter GetAwaiter() => AsTask().GetAwaiter();

    /// <summary>Runs to the next pause if the present one is over.</summary>
    internal void Resume(bool atOnce)
    {
        if (IsDone) return;
        _isRunning = true;
        try
        {
            if (atOnce || IsPauseOver()) Advance();
        }
        catch (OperationCanceledException)
        {
            IsDone = true;
        }
        catch (Exception failure)
        {
            IsDone = HasFailed = true;
            _scheduler.Log.Error($"[Routine] {failure}");
        }
        _isRunning = false;
        if (IsDone) Unwind();
    }

    bool IsPauseOver() => _awaited switch
    {
        Wait wait => _pausedInFrame != _scheduler.Clock.Frame && wait.IsOver(_scheduler.Clock, _deadline),
        _ => HasEnded(_awaited!),
    };

    void Advance()
    {
        while (!IsDone)
        {
            var steps = _stack.Peek();
            if (!steps.MoveNext())
            {
                _stack.Pop();
                IsDone |= _stack.Count == 0;
            }
            else if (steps.Current is IEnumerator inner)
            {
                _stack.Push(inner);
            }
            else if (PausesOn(steps.Current ?? Wait.NextFrame))
            {
                return;
            }
        }
    }

    bool PausesOn(object awaited)
    {
        _awaited = awaited;
        _pausedInFrame = _scheduler.Clock.Frame;
        if (awaited is not Wait wait) return !HasEnded(awaited);
        _deadline = wait.DeadlineFrom(_scheduler.Clock);
        return !wait.IsNeedless;
    }

    static bool HasEnded(object awaited)
    {
        switch (awaited)
        {
            case Routine routine:
                return routine.IsDone;
            case Tween tween:
                return !tween.IsActive;
            case Task task:
                if (task.IsCompleted) task.GetAwaiter().GetResult();
                return task.IsCompleted;
            default:
                throw new InvalidOperationException($"A routine cannot wait for a {awaited.GetType().Name}.");
        }
    }

    void Unwind()
    {
        while (_stack.TryPop(out var steps))
        {
            if (steps is IDisposable unfinished) _scheduler.Log.Guard(unfinished.Dispose);
        }
        _completion?.TrySetResult();
    }
}
