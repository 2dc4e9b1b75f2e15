using System.Collections.Concurrent;

namespace Brimvale.Engine;

/// <summary>Keeps every message, for tests and tools.</summary>
public sealed class MemoryLog : ILog
{
    readonly ConcurrentQueue<(ELogLevel Level, string Message)> _entries = new();

    public event Action<ELogLevel, string>? Written;

    public List<string> Messages => [.. _entries.Select(entry => entry.Message)];
    public List<string> Warnings => At(ELogLevel.Warning);
    public List<string> Errors => At(ELogLevel.Error);

    public void Write(ELogLevel level, string message)
    {
        _entries.Enqueue((level, message));
        Written?.Invoke(level, message);
    }

    public void Clear() => _entries.Clear();

    List<string> At(ELogLevel level) => [.. _entries.Where(entry => entry.Level == level).Select(entry => entry.Message)];
}
