using System.Data.Common;

namespace Brimvale.GameServer;

sealed partial class SqlStoreTransaction
{
    /// <param name="rows">A table and the condition for what is ranked, in which the <paramref name="values"/> are @p0 and so on.</param>
    /// <param name="order">
    /// Terms that all rise from the first place on, so that one comparison finds an entry's neighbours. An index has the condition's columns,
    /// then these terms, and then whatever columns they are made of, or the database looks into the table for each row that it counts.
    /// </param>
    /// <param name="keyOf">An entry's values of these terms.</param>
    sealed class Ranking<T>(
        SqlStoreTransaction data, string columns, string rows, string[] order, Func<T, object[]> keyOf, Func<DbDataReader, T> read,
        params object[] values) : IRanking<T>
    {
        readonly string _order = string.Join(", ", order);
        readonly string _key = string.Join(", ", order.Select((_, index) => $"@p{values.Length + index}"));

        public int Count() => data.Count($"SELECT COUNT(*) FROM {rows}", values);

        public int CountBefore(T entry) => data.Count(
            $"SELECT COUNT(*) FROM {rows} AND ({_order}) < ({_key})", [.. values, .. keyOf(entry)]);

        public List<T> From(int place, int count) => count < 1 ? [] : data.Query(
            $"SELECT {columns} FROM {rows} ORDER BY {_order} LIMIT @p{values.Length} OFFSET @p{values.Length + 1}",
            read, [.. values, count, place - 1]);

        public List<T> Before(T entry, int count)
        {
            var found = Next(entry, count, "<", string.Join(", ", order.Select(term => $"{term} DESC")));
            found.Reverse();
            return found;
        }

        public List<T> After(T entry, int count) => Next(entry, count, ">", _order);

        List<T> Next(T entry, int count, string side, string outwards) => count < 1 ? [] : data.Query(
            $"SELECT {columns} FROM {rows} AND ({_order}) {side} ({_key}) ORDER BY {outwards} LIMIT @p{values.Length + order.Length}",
            read, [.. values, .. keyOf(entry), count]);
    }
}
