/*
 * Works in two directions between the SDK and the engine's log. `Log` drops or writes the SDK's
 * own lines, while `Relay` raises `logReceived` for what the engine's log announces, without
 * regard to the level or filter here. The constructor subscribes `Relay`, and `Dispose` must be
 * called to end that.
 */
using System.Globalization;

namespace Zarnok.Internal;

/// <summary>Passes the lines that the level and the filter let through to the engine's log.</summary>
public sealed class ZarnokLogger : ILogger, IDisposable
{
    readonly ILog _log;
    readonly TimeProvider _time;
    readonly bool _addTimestamp;

    public ZarnokLogger(ILog log, TimeProvider time, bool addTimestamp)
    {
        (_log, _time, _addTimestamp) = (log, time, addTimestamp);
        log.Written += Relay;
    }

    public event Action<string, string, LogType>? logReceived;

    public int ModuleFilter { get; set; }
    public LogType LogLevel { get; set; }

    public void Log(Module module, string text, LogType type)
    {
        // With the level at Warning (2), a Log line (3) is dropped and an Error (0) goes on. Lines
        // of module NONE have no bit to test, so only the level can stop them.
        if (type > LogLevel || (module != Module.NONE && ((int)module & ModuleFilter) == 0)) return;
        if (_addTimestamp) text = $"{_time.GetLocalNow().ToString("HH:mm:ss", CultureInfo.InvariantCulture)} {text}";

        if (type == LogType.Error) _log.Error(text);
        else if (type == LogType.Warning) _log.Warning(text);
        else if (type == LogType.Log) _log.Info(text);
    }

    public void Dispose() => _log.Written -= Relay;

    // The engine writes a failure's stack into the line itself.
    void Relay(ELogLevel level, string message) => logReceived?.Invoke(message, "", level switch
    {
        ELogLevel.Error => LogType.Error,
        ELogLevel.Warning => LogType.Warning,
        _ => LogType.Log,
    });
}
