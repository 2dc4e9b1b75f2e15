using System.Collections.Concurrent;

namespace Brimvale.GameServer;

/// <summary>
/// Every 250th entry of the long rankings, so that nobody's place is counted from the first on. They are read anew after a while;
/// until then places beyond the first 250 may be off by the few who have passed a mark. Another server reads its own.
/// </summary>
sealed class RankingMarks
{
    public const int Distance = 250;
    const int KeptMilliseconds = 30_000;

    readonly ConcurrentDictionary<string, (long Read, List<object[]> Keys)> _marks = new();

    /// <summary>The last mark that ranks before the key, and how many entries rank up to it; none among the first.</summary>
    public (int Entries, object[]? Key) Before(object[] key, string ranking, Func<List<object[]>> read)
    {
        var now = Environment.TickCount64;
        if (!_marks.TryGetValue(ranking, out var marks) || now - marks.Read > KeptMilliseconds)
        {
            foreach (var (name, old) in _marks)
            {
                if (now - old.Read > 2 * KeptMilliseconds) _marks.TryRemove(name, out _);
            }
            // Whoever comes meanwhile makes do with the old ones.
            _marks[ranking] = (now, marks.Keys ?? []);
            _marks[ranking] = marks = (now, read());
        }
        var passed = marks.Keys.FindLastIndex(mark => Compare(mark, key) < 0) + 1;
        return (passed * Distance, passed == 0 ? null : marks.Keys[passed - 1]);
    }

    static int Compare(object[] one, object[] other)
    {
        for (var i = 0; i < one.Length; i++)
        {
            var order = one[i] is string text ? string.CompareOrdinal(text, (string)other[i])
                : Convert.ToInt64(one[i]).CompareTo(Convert.ToInt64(other[i]));
            if (order != 0) return order;
        }
        return 0;
    }
}
