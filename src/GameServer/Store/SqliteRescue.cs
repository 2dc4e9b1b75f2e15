using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Brimvale.GameServer;

/// <summary>Copies into a new file what can still be read of a damaged store.</summary>
static class SqliteRescue
{
    /// <returns>How many rows there were to read.</returns>
    public static long Copy(SqliteConnection damaged, SqliteConnection rescued)
    {
        using var transaction = rescued.BeginTransaction();
        var schema = Read(damaged, "SELECT type, name, sql FROM sqlite_master WHERE sql IS NOT NULL AND name NOT LIKE 'sqlite_%'");
        var rows = 0L;
        foreach (var table in schema.Where(part => (string)part[0] == "table"))
        {
            Run(rescued, (string)table[2]);
            rows += CopyTable(damaged, rescued, (string)table[1]);
        }
        if (Read(damaged, "PRAGMA user_version") is [[long version and > 0]])
            Run(rescued, "INSERT OR IGNORE INTO settings VALUES (@p0, @p1)", SqlStoreTransaction.VersionSetting, $"{version}");
        // Without it, the start makes them anew, from the first version on.
        if (Read(rescued, "SELECT content FROM settings WHERE name = @p0", SqlStoreTransaction.VersionSetting).Count > 0)
        {
            foreach (var index in schema.Where(part => (string)part[0] == "index")) Run(rescued, (string)index[2]);
        }
        transaction.Commit();
        return rows;
    }

    /// <summary>In the order of the rows' numbers, which is that of the file. What lies on a damaged page is passed over.</summary>
    static long CopyTable(SqliteConnection damaged, SqliteConnection rescued, string table)
    {
        var (copied, next) = (0L, long.MinValue);
        while (true)
        {
            try
            {
                using var command = Command(
                    damaged, $"SELECT rowid, * FROM \"{table}\" NOT INDEXED WHERE rowid >= @p0 ORDER BY rowid", next);
                using var rows = command.ExecuteReader();
                while (rows.Read())
                {
                    var values = new object[rows.FieldCount - 1];
                    for (var i = 0; i < values.Length; i++) values[i] = rows.GetValue(i + 1);
                    next = rows.GetInt64(0) + 1;
                    if (values.Any(IsTorn)) continue;
                    var places = string.Join(", ", values.Select((_, i) => $"@p{i}"));
                    Run(rescued, $"INSERT OR IGNORE INTO \"{table}\" VALUES ({places})", values);
                    copied++;
                }
                return copied;
            }
            catch (SqliteException error) when (SqliteStore.IsDamage(error))
            {
                if (FindReadable(damaged, table, Math.Max(next, 1)) is not { } beyond) return copied;
                next = beyond;
            }
        }
    }

    // A long text goes on over pages of its own, which may be readable and yet hold something else. A game that finds its document missing
    // sends it again, but it neither uses nor replaces one that it can't read.
    static bool IsTorn(object value) =>
        value is string text && (text.Contains('\uFFFD') || (text.StartsWith('{') && !IsJson(text)));

    static bool IsJson(string text)
    {
        try
        {
            using var document = JsonDocument.Parse(text);
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    /// <summary>The first row number behind the damage; null if it reaches to the end.</summary>
    static long? FindReadable(SqliteConnection damaged, string table, long first)
    {
        var (unreadable, step) = (first, 1L);
        while (!CanRead(unreadable + step))
        {
            unreadable += step;
            if (step > long.MaxValue / 4) return null;
            step *= 2;
        }
        var readable = unreadable + step;
        while (readable - unreadable > 1)
        {
            var middle = unreadable + (readable - unreadable) / 2;
            if (CanRead(middle)) readable = middle;
            else unreadable = middle;
        }
        return readable;

        bool CanRead(long number)
        {
            try
            {
                Read(damaged, $"SELECT * FROM \"{table}\" NOT INDEXED WHERE rowid >= @p0 ORDER BY rowid LIMIT 1", number);
                return true;
            }
            catch (SqliteException error) when (SqliteStore.IsDamage(error))
            {
                return false;
            }
        }
    }

    static List<object[]> Read(SqliteConnection connection, string sql, params object[] values)
    {
        using var command = Command(connection, sql, values);
        using var rows = command.ExecuteReader();
        var found = new List<object[]>();
        while (rows.Read())
        {
            found.Add(new object[rows.FieldCount]);
            rows.GetValues(found[^1]);
        }
        return found;
    }

    static void Run(SqliteConnection connection, string sql, params object[] values)
    {
        using var command = Command(connection, sql, values);
        command.ExecuteNonQuery();
    }

    static SqliteCommand Command(SqliteConnection connection, string sql, params object[] values)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"@p{i}", values[i]);
        return command;
    }
}
