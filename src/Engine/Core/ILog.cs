namespace Brimvale.Engine;

public enum ELogLevel { Info, Warning, Error }

/// <summary>Where messages for developers go. May be written to from any thread.</summary>
public interface ILog
{
    /// <summary>Raised for every message, on the thread that wrote it.</summary>
    event Action<ELogLevel, string>? Written;

    void Write(ELogLevel level, string message);
}

public static class LogExtensions
{
    public static void Info(this ILog log, string message) => log.Write(ELogLevel.Info, message);
    public static void Warning(this ILog log, string message) => log.Write(ELogLevel.Warning, message);
    public static void Error(this ILog log, string message) => log.Write(ELogLevel.Error, message);

    /// <summary>Runs somebody else's callback; its failure is logged instead of thrown.</summary>
    public static void Guard(this ILog log, Action? action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception failure)
        {
            log.Error(failure.ToString());
        }
    }
}
