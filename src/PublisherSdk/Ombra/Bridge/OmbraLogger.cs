/*
 * Filters the ad client's messages by level and passes them to a custom logger if one is set, or
 * else to the engine's log. The shorthands and Guard all end in Log, so the level and the
 * destination are decided there alone.
 */
namespace Zarnok.Ombra.Internal;

/// <summary>
/// The order counts: Log compares levels by number, from silent to most talkative.
/// </summary>
public enum LogLevel { None, Error, Warning, Debug }

public interface ICustomLogger
{
    void Log(string tag, string message, LogLevel level);
}

/// <summary>The client's log, for any thread.</summary>
public sealed class OmbraLogger(ILog log)
{
    const string Tag = "[OmbraSdk]";

    public LogLevel CurrentLogLevel { get; set; } = LogLevel.Debug;

    /// <summary>Gets the lines in place of the engine's log.</summary>
    public ICustomLogger? CustomLogger { get; set; }

    public void LogError(string message) => Log(message, LogLevel.Error);
    public void LogError(Exception exception) => LogError(exception.Message);
    public void LogWarning(string message) => Log(message, LogLevel.Warning);
    public void LogDebug(string message) => Log(message, LogLevel.Debug);

    public void Log(string message, LogLevel level)
    {
        // With the level at Warning, errors and warnings pass and Debug is dropped; at None
        // nothing passes.
        if (level == LogLevel.None || CurrentLogLevel < level) return;
        // A custom logger gets the tag apart from the message; the engine's log gets both in one
        // line, with Debug written as Info.
        if (CustomLogger is { } custom) custom.Log(Tag, message, level);
        else log.Write(level switch { LogLevel.Error => ELogLevel.Error, LogLevel.Warning => ELogLevel.Warning, _ => ELogLevel.Info },
            $"{Tag} {message}");
    }

    /// <summary>Logs a failure of the action after these words, and goes on.</summary>
    public void Guard(string words, Action action)
    {
        try
        {
            action();
        }
        catch (Exception failure)
        {
            LogError(words + failure.Message);
        }
    }
}
