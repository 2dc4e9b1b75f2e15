namespace Zarnok.Internal;

public interface ILogger
{
    int ModuleFilter { get; set; }
    LogType LogLevel { get; set; }

    /// <summary>Every line of the engine's log with its stack trace, on the thread that wrote it.</summary>
    event Action<string, string, LogType>? logReceived;

    void Log(Module module, string text, LogType type);
}
