using System.Diagnostics;
using System.Text;
using Brimvale.Core.Constants;

namespace Brimvale.Common.Utilities;

/// <summary>Waits that complain when they last, and the report of task failures that nobody looked at.</summary>
public sealed class TasksUtilities(World world, ThreadingUtilities threading) : IDisposable
{
    public Task DelaySeconds(float seconds) => world.Scheduler.RealDelay(seconds);

    /// <summary>Waits while the condition holds and logs the warning after every <paramref name="timeout"/> seconds of it.</summary>
    public async Task WarningWhile(Func<bool> whileCondition, string warningMessage, float timeout)
    {
        var onMainThread = threading.IsMainThread();
        var wallClock = Stopwatch.StartNew();
        var warnedAt = Now();
        while (whileCondition())
        {
            if (world.IsDisposed)
            {
                world.Log.Info($"Application playing state changed: stop waiting (wait reason = {warningMessage})");
                return;
            }
            if (Now() - warnedAt >= timeout)
            {
                world.Log.Warning(warningMessage);
                warnedAt = Now();
            }
            await (onMainThread ? DelaySeconds(Tasks.LOADING_TASKS_DELAY_MS / 1000f) : Task.Delay(Tasks.LOADING_TASKS_DELAY_MS));
        }

        double Now() => onMainThread ? world.Clock.RealTime : wallClock.Elapsed.TotalSeconds;
    }

    /// <summary>The notification is one for the whole process, so only the program calls this, never a test's world.</summary>
    public void RegisterToUnobservedTaskExceptionEvent()
    {
        TaskScheduler.UnobservedTaskException -= OnUnobservedTaskException;
        TaskScheduler.UnobservedTaskException += OnUnobservedTaskException;
    }

    public void LogAggregateExceptionError(AggregateException aggregateException)
    {
        var text = new StringBuilder($"An aggregate exception occured: {aggregateException.Message}\n{aggregateException.StackTrace}");
        foreach (var (i, inner) in aggregateException.InnerExceptions.Index())
        {
            text.Append($"\n\n- Inner exception {i}: {inner.Message}\n{inner.StackTrace}");
        }
        world.Log.Error(text.ToString());
    }

    public void Dispose() => TaskScheduler.UnobservedTaskException -= OnUnobservedTaskException;

    void OnUnobservedTaskException(object? sender, UnobservedTaskExceptionEventArgs args) => LogAggregateExceptionError(args.Exception);
}
