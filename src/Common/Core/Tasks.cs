namespace Brimvale.Core.Constants;

public static class Tasks
{
    /// <summary>How often loading waits look again.</summary>
    public const int LOADING_TASKS_DELAY_MS = 10;
}
