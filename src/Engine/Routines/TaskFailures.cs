namespace Brimvale.Engine;

public static class TaskFailures
{
    /// <summary>For a task that nobody awaits: its failure goes to the current world's log, its cancellation nowhere.</summary>
    /// <param name="intro">Words in front of the failure's text.</param>
    public static async void LogFailure(this Task task, string intro = "")
    {
        var log = (SynchronizationContext.Current as MainThreadContext)?.Log ?? new ConsoleLog();
        try
        {
            await task;
        }
        catch (OperationCanceledException)
        {
            // Its owner is gone and nobody waits for the rest.
        }
        catch (Exception failure)
        {
            log.Error(intro + failure);
        }
    }
}
