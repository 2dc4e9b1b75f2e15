using System.Collections;

namespace Brimvale.Common.Utilities;

/// <summary>Runs the routines of plain classes. They outlive scene changes and end with the runner.</summary>
public sealed class CoroutineRunner(Scheduler scheduler) : IDisposable
{
    readonly List<Routine> _routines = [];
    bool _isQuitting;

    /// <summary>Runs the routine up to its first wait; starts nothing once the game is quitting.</summary>
    public Routine? Run(IEnumerator steps)
    {
        if (_isQuitting) return null;
        var routine = scheduler.Start(steps);
        _routines.RemoveAll(other => other.IsDone);
        _routines.Add(routine);
        return routine;
    }

    public void Stop(Routine? routine) => routine?.Stop();

    public void StopAll()
    {
        var running = _routines.ToArray();
        _routines.Clear();
        foreach (var routine in running) routine.Stop();
    }

    public void Dispose()
    {
        _isQuitting = true;
        StopAll();
    }
}
