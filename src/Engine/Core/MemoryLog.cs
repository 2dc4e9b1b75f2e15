/*
 * Queues each message with its level, then passes it to subscribers; the lists are filtered from
 * that queue on request, while a separate flag answers whether an error came in.
 */
using System.Collections.Concurrent;

namespace Brimvale.Engine;

/// <summary>Keeps every message, for tests and tools.</summary>
public sealed class MemoryLog : ILog
{
    readonly ConcurrentQueue<(ELogLevel Level, string Message)> _entries = new();

    public event Action<ELogLevel, string>? Written;

    /// <summary>Cheap enough to ask every frame.</summary>
    public bool HasErrors { get; private set; }

    /// <summary>
    /// A new list on each call, so later writes don't alter it.
    /// </summary>
    public List<string> Messages => [.. _entries.Select(entry => entry.Message)];
    public List<string> Warnings => At(ELogLevel.Warning);
    public List<string> Errors => At(ELogLevel.Error);

    public void Write(ELogLevel level, string message)
    {
        // Stored before the event is raised, so a subscriber already finds the message here.
        _entries.Enqueue((level, message));
        if (level == ELogLevel.Error) HasErrors = true;
        Written?.Invoke(level, message);
    }

    public void Clear()
    {
        _entries.Clear();
        HasErrors = false;
    }

    List<string> At(ELogLevel level) => [.. _entries.Where(entry => entry.Level == level).Select(entry => entry.Message)];
}
