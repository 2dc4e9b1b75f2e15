namespace Zarnok.CrashReport;

/// <summary>Keeps reports of what went wrong.</summary>
public interface ICrashReporter
{
    void SetUserId(string userId);

    /// <summary>Sets a value that goes with every later report; none takes it away.</summary>
    void SetCustomData(string key, string? value);

    void LogException(Exception exception);
}
