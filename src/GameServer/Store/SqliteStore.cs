using System.Data.Common;
using Microsoft.Data.Sqlite;

namespace Brimvale.GameServer;

/// <summary>The one place that knows which database is used.</summary>
static class SqliteStore
{
    const int Busy = 5, Locked = 6, ReadOnly = 8, NoAccess = 10, Corrupt = 11, Full = 13, CannotOpen = 14, NotADatabase = 26;
    const string FileName = "server.db";

    static readonly string[] Suffixes = ["", "-wal", "-shm"];

    public static bool Exists(string folder) => File.Exists(Path.Combine(folder, FileName));

    /// <summary>
    /// Sets a damaged store aside, and lets what can be read of it go on in a new one; games send again what that lacks of their saves.
    /// </summary>
    public static void Mend(string folder, Action<string> log)
    {
        PrivateFolder.Create(folder);
        var file = Path.Combine(folder, FileName);
        var rescued = $"{file}.rescued";
        // The start before was cut short: after it had set the damaged file aside, or while it was still reading that.
        if (!File.Exists(file) && File.Exists(rescued)) File.Move(rescued, file);
        if (FindDamage(file) is not { } damage) return;

        var rows = Rescue(file, rescued);
        var aside = $"{file}.damaged-{Guid.NewGuid():N}";
        foreach (var suffix in Suffixes.Where(suffix => File.Exists(file + suffix))) File.Move(file + suffix, aside + suffix);
        if (rows > 0) File.Move(rescued, file);
        else File.Delete(rescued);
        log($"The server's store is damaged ({damage}) and was set aside as {aside}. {rows} rows of it could be read, and are kept.");
    }

    public static IGameStore Open(string folder)
    {
        PrivateFolder.Create(folder);
        var file = Path.Combine(folder, FileName);
        var connection = Connect(file);
        try
        {
            Ask(connection, "PRAGMA journal_mode = WAL");
            // Else an erased player's name, address and chat can be read in the file until something else needs the room.
            Ask(connection, "PRAGMA secure_delete = ON");
            var store = new SqlStore(connection);
            KeepVersion(file, store);
            return store;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    public static bool IsDamage(SqliteException error) => error.SqliteErrorCode is Corrupt or NotADatabase;

    /// <summary>Nothing can be written, or not even read, until somebody has seen to the disk.</summary>
    public static bool IsAway(DbException error) =>
        error is SqliteException { SqliteErrorCode: Busy or Locked or ReadOnly or NoAccess or Full or CannotOpen };

    /// <summary>Throws if the disk has no room for so many bytes.</summary>
    public static void RequireRoom(string folder, long bytes)
    {
        var file = Path.Combine(folder, $"room-{Guid.NewGuid():N}");
        File.OpenHandle(file, FileMode.CreateNew, FileAccess.Write, FileShare.None, FileOptions.DeleteOnClose, bytes).Dispose();
    }

    // Also in the file's head, for a rescue that can't read the settings.
    static void KeepVersion(string file, SqlStore store)
    {
        using var connection = Connect(file);
        var version = store.Transact(data => data.FindSetting(SqlStoreTransaction.VersionSetting), claim: null);
        if ($"{Ask(connection, "PRAGMA user_version")}" != version) Ask(connection, $"PRAGMA user_version = {version}");
    }

    static string? FindDamage(string file)
    {
        if (!File.Exists(file)) return null;
        try
        {
            using var connection = Connect(file);
            return Ask(connection, "PRAGMA quick_check(1)") is "ok" ? null : "its pages don't fit together";
        }
        catch (SqliteException error) when (IsDamage(error))
        {
            return error.Message;
        }
    }

    /// <returns>How many rows could be read.</returns>
    static long Rescue(string file, string rescued)
    {
        File.Delete(rescued);
        try
        {
            using var from = Connect(file);
            using var to = Connect(rescued);
            return SqliteRescue.Copy(from, to);
        }
        catch (SqliteException error) when (IsDamage(error))
        {
            // Not even the list of tables can be read.
            return 0;
        }
    }

    static SqliteConnection Connect(string file)
    {
        PrivateFolder.CreateFileIfMissing(file);
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        try
        {
            connection.Open();
            return connection;
        }
        catch (SqliteException)
        {
            connection.Dispose();
            throw;
        }
    }

    static object? Ask(SqliteConnection connection, string question)
    {
        using var command = connection.CreateCommand();
        command.CommandText = question;
        return command.ExecuteScalar();
    }
}
