/*
 * Keeps the latest log messages in a queue that the log's Written event fills through Keep. The
 * queue is also the lock, and Version lets a reader skip GetLines while nothing new has come.
 * Dispose ends the subscription, through which the log would otherwise keep this object alive.
 */
using System.Text.RegularExpressions;

namespace Brimvale.UI.MainMenuCheats;

/// <summary>The first line of each of the latest messages, which any thread may have written.</summary>
public sealed class RecentLog : IDisposable
{
    const int MostLines = 14;

    readonly Queue<(ELogLevel Level, string Message)> _messages = [];
    readonly ILog _log;

    public RecentLog(ILog log)
    {
        _log = log;
        log.Written += Keep;
    }

    /// <summary>Goes up with every message.</summary>
    public int Version { get; private set; }

    public List<(ELogLevel Level, string Line)> GetLines()
    {
        // Copied in full inside the lock, so the caller can walk the result while other threads
        // write.
        lock (_messages) return [.. _messages.Select(entry => (entry.Level, WithoutTags(entry.Message.Split('\n')[0])))];
    }

    public void Dispose() => _log.Written -= Keep;

    static string WithoutTags(string line) => Regex.Replace(line, "</?(b|color)(=[^>]*)?>", "");

    void Keep(ELogLevel level, string message)
    {
        lock (_messages)
        {
            _messages.Enqueue((level, message));
            if (_messages.Count > MostLines) _messages.Dequeue();
            Version++;
        }
    }
}
