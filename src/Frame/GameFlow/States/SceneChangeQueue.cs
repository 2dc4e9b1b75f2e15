using Brimvale.Core.SplashScreen;

namespace Brimvale.Launcher.GameFlow.States;

/// <summary>Lets one change of scene run at a time, overlay and all, and tells the player if one fails.</summary>
public sealed class SceneChangeQueue(ProblemNotice notice)
{
    Task _last = Task.CompletedTask;
    bool _isLeaving;
    bool _isClosed;

    /// <summary>Runs a change after the one before it. It is dropped while the scene is being left, as at a second press.</summary>
    public void Add(Func<Task> change, string failureIntro)
    {
        if (_isLeaving || _isClosed) return;

        _isLeaving = true;
        _last = RunAfter(_last, change);
        notice.Watch(_last, failureIntro);
    }

    /// <summary>Runs a change that must not be dropped, and none after it.</summary>
    public void AddLast(Func<Task> change, string failureIntro)
    {
        if (_isClosed) return;

        _isClosed = true;
        notice.Watch(RunAfter(_last, change), failureIntro);
    }

    /// <summary>The running change has arrived, failed or been called off: the next may be asked for.</summary>
    public void EndLeaving() => _isLeaving = false;

    static async Task RunAfter(Task earlier, Func<Task> change)
    {
        await earlier.ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);
        await change();
    }
}
