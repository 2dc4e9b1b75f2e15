using Microsoft.Data.Sqlite;

namespace Brimvale.GameServer;

/// <summary>The one place that knows which database is used.</summary>
static class SqliteStore
{
    const int Corrupt = 11;
    const int NotADatabase = 26;
    const string FileName = "server.db";

    public static bool Exists(string folder) => File.Exists(Path.Combine(folder, FileName));

    /// <summary>Opens the folder's store. A damaged one is set aside; the games then upload their own copies again.</summary>
    public static IGameStore Open(string folder, Action<string> log)
    {
        PrivateFolder.Create(folder);
        var file = Path.Combine(folder, FileName);
        try
        {
            return OpenFile(file);
        }
        catch (SqliteException error) when (error.SqliteErrorCode is Corrupt or NotADatabase)
        {
            var aside = $"{file}.damaged-{Guid.NewGuid():N}";
            foreach (var suffix in new[] { "", "-wal", "-shm" }.Where(suffix => File.Exists(file + suffix)))
                File.Move(file + suffix, aside + suffix);
            log($"The server's store is damaged ({error.Message}) and was set aside as {aside}.");
            return OpenFile(file);
        }
    }

    static SqlStore OpenFile(string file)
    {
        PrivateFolder.CreateFileIfMissing(file);
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        try
        {
            connection.Open();
            using var command = connection.CreateCommand();
            command.CommandText = "PRAGMA journal_mode = WAL";
            command.ExecuteNonQuery();
            return new SqlStore(connection);
        }
        catch (SqliteException)
        {
            connection.Dispose();
            throw;
        }
    }
}
