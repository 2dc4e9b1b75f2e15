namespace Zarnok.CrashReport;

/// <summary>Hands reports to the crash reporter, with the level that is being played. Without a reporter it does nothing.</summary>
public sealed class CrashReportManager(ICrashReporter? reporter = null)
{
    const string LevelKey = "level";

    public void SetUserId(string userId) => reporter?.SetUserId(userId);
    public void LogLevelStart(string? level) => reporter?.SetCustomData(LevelKey, level);
    public void LogLevelFinish() => reporter?.SetCustomData(LevelKey, null);
    public void LogException(Exception exception) => reporter?.LogException(exception);
}
