using System.Diagnostics;
using Zarnok.Analytics;
using Zarnok.CrashReport;

namespace Brimvale.Desktop.Outside;

/// <summary>Makes a line in the play log of each failure: its kind and place. Its message is left out, as it may quote anything.</summary>
public sealed class PlayLogCrashReporter(PlayLog playLog) : ICrashReporter
{
    const int MostFrames = 12;

    readonly Dictionary<string, object> _context = [];

    public void SetUserId(string userId) => SetCustomData("user_id", userId);

    public void SetCustomData(string key, string? value)
    {
        if (value == null) _context.Remove(key);
        else _context[key] = value;
    }

    public void LogException(Exception exception) => Report("exception", exception);

    /// <summary>For a failure that ends the program: the line is in the file when this returns.</summary>
    public void LogCrash(Exception exception)
    {
        Report("crash", exception);
        playLog.Flush();
    }

    void Report(string name, Exception exception)
    {
        var cause = exception.GetBaseException();
        var frames = new StackTrace(cause).GetFrames().Take(MostFrames).Select(frame => frame.GetMethod());
        var values = new { kind = cause.GetType().FullName, stack = frames.Select(at => $"{at?.DeclaringType}.{at?.Name}").ToList() };
        playLog.Add(new AnalyticsEvent(name, values, _context) { Providers = [AnalyticsProvider.FirebaseAnalytics] });
    }
}
