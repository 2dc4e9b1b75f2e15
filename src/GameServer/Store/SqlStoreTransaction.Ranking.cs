using System.Data.Common;

namespace Brimvale.GameServer;

sealed partial class SqlStoreTransaction
{
    /// <param name="rows">A table and the condition for what is ranked, in which the <paramref name="values"/> are @p0 and so on.</param>
    /// <param name="order">
    /// Terms that all rise from the first place on, so that one comparison finds an entry's neighbours. An index has the condition's
    /// columns, these terms and whatever columns they are made of; else the database looks into the table for each row that it counts.
    /// </param>
    /// <param name="keyOf">An entry's values of these terms.</param>
    /// <param name="playerOf">Whose account will be shown with an entry, if any.</param>
    sealed class Ranking<T>(
        SqlStoreTransaction data, string columns, string rows, string[] order, Func<T, object[]> keyOf, Func<DbDataReader, T> read,
        Func<T, string>? playerOf, params object[] values) : IRanking<T>
    {
        readonly string _order = string.Join(", ", order);
        readonly string _key = string.Join(", ", order.Select((_, index) => $"@p{values.Length + index}"));

        public int Count() => data.Count($"SELECT COUNT(*) FROM {rows}", values);

        public int CountBefore(T entry)
        {
            var key = keyOf(entry);
            var (passed, mark) = data._marks.Before(key, $"{rows} {string.Join(' ', values)}", ReadMarks);
            var before = $"SELECT COUNT(*) FROM {rows} AND ({_order}) < ({_key})";
            if (mark == null) return data.Count($"{before} AND {order[0]} <= {Key(0)}", [.. values, .. key]);

            // SQLite searches an index only for plain terms. All between the two share those that the two have in common.
            var common = mark.TakeWhile((term, index) => $"{term}" == $"{key[index]}").Count();
            var between = string.Concat(Enumerable.Range(0, common).Select(index => $" AND {order[index]} = {Key(index)}"));
            var markKey = string.Join(", ", order.Select((_, index) => Key(order.Length + index)));
            return passed + data.Count(
                $"{before} AND ({_order}) > ({markKey}){between}"
                + $" AND {order[common]} BETWEEN {Key(order.Length + common)} AND {Key(common)}",
                [.. values, .. key, .. mark]);
        }

        public List<T> From(int place, int count) => Read(
            $"ORDER BY {_order} LIMIT @p{values.Length} OFFSET @p{values.Length + 1}", count, [.. values, count, place - 1]);

        public List<T> Before(T entry, int count)
        {
            var found = Next(entry, count, "<", string.Join(", ", order.Select(term => $"{term} DESC")));
            found.Reverse();
            return found;
        }

        public List<T> After(T entry, int count) => Next(entry, count, ">", _order);

        string Key(int index) => $"@p{values.Length + index}";

        List<object[]> ReadMarks() => data.Query(
            $"SELECT * FROM (SELECT ROW_NUMBER() OVER (ORDER BY {_order}) AS place, {_order} FROM {rows}) AS ranked "
                + $"WHERE place % {RankingMarks.Distance} = 0 ORDER BY place",
            row => order.Select((_, index) => row.GetValue(index + 1)).ToArray(), values);

        List<T> Next(T entry, int count, string side, string outwards) => Read(
            $"AND ({_order}) {side} ({_key}) AND {order[0]} {side}= {Key(0)} ORDER BY {outwards} LIMIT @p{values.Length + order.Length}",
            count, [.. values, .. keyOf(entry), count]);

        List<T> Read(string which, int count, object[] parameters)
        {
            if (count < 1) return [];
            var found = data.Query($"SELECT {columns} FROM {rows} {which}", read, parameters);
            if (playerOf != null) data.ExpectAccounts(found.Select(playerOf));
            return found;
        }
    }
}
