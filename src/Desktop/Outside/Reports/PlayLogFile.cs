/*
 * Writes the play log's lines to one file and, when that is full or old enough, moves it to the
 * older name and starts afresh. PlayLog calls Open before the first Append, and runs each call
 * after the last on a background task. That order matters, as the fields mirror the file on disk
 * and have no lock.
 */
using System.Text;
using Zarnok;
using Zarnok.Analytics;

namespace Brimvale.Desktop.Outside;

/// <summary>The play log's two files: the one that is written, and the one before it. For one thread at a time.</summary>
sealed class PlayLogFile(PublisherFiles files)
{
    public const string Name = "play-log.jsonl", OlderName = "play-log.1.jsonl";
    const long MostBytes = 2_000_000;

    long _bytes;
    int _lines;
    /// <summary>
    /// When the current file's first line was written; null while it is empty or that line has no
    /// readable time.
    /// </summary>
    DateTimeOffset? _begun;
    bool _endsInHalfALine;

    public long Size => files.SizeOf(Name) + files.SizeOf(OlderName);

    /// <summary>Deletes a file whose last line is too old, and learns how full the other is.</summary>
    public void Open(AnalyticsConfig config, DateTimeOffset now)
    {
        // Called only to delete the older file if it is due; its text is not needed.
        ReadUnlessOld(OlderName, config, now);
        var text = ReadUnlessOld(Name, config, now);
        (_bytes, _lines, _begun) = (files.SizeOf(Name), text.Count('\n'), PlayLogEntry.TimeOf(text.Split('\n', 2)[0]));
        // Without a final line break the next entry would run into the last line, so Append then
        // starts with one.
        _endsInHalfALine = text is [.., not '\n'];
    }

    public void Append(List<PlayLogEntry> entries, AnalyticsConfig config, DateTimeOffset now)
    {
        var text = new StringBuilder(_endsInHalfALine ? "\n" : "");
        _endsInHalfALine = false;
        foreach (var line in entries.Select(entry => entry.ToLine()))
        {
            var bytes = Encoding.UTF8.GetByteCount(line);
            // An interval of 0 turns this off, and a null _begun compares as false.
            var isDue = config.fileIntervalInSeconds > 0 && (now - _begun)?.TotalSeconds >= config.fileIntervalInSeconds;
            // An empty file is not moved, so a single line above the limit is still written. With
            // 1,999,900 bytes in the file, a line of 200 goes to a new one.
            if (_lines > 0 && (isDue || _lines >= config.maxNumberOfEventsPerFile || _bytes + bytes > MostBytes))
            {
                // The lines gathered so far were counted for this file, so they must be in it
                // before it moves.
                files.Append(Name, text.ToString());
                files.Move(Name, OlderName);
                text.Clear();
                (_bytes, _lines, _begun) = (0, 0, null);
            }

            text.Append(line);
            (_bytes, _lines, _begun) = (_bytes + bytes, _lines + 1, _begun ?? now);
        }

        files.Append(Name, text.ToString());
    }

    public void Erase()
    {
        files.Delete(Name);
        files.Delete(OlderName);
        (_bytes, _lines, _begun, _endsInHalfALine) = (0, 0, null, false);
    }

    string ReadUnlessOld(string name, AnalyticsConfig config, DateTimeOffset now)
    {
        var text = files.Read(name) ?? "";
        var last = text.Split('\n').Reverse().Select(PlayLogEntry.TimeOf).FirstOrDefault(time => time != null);
        // Judged by the last line that has a time. If none has, the comparison with null is false
        // and the file is kept.
        if (!((now - last)?.TotalDays > config.eventLifeTimeInDays)) return text;
        files.Delete(name);
        return "";
    }
}
