using System.Data.Common;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;
using Npgsql;

namespace Brimvale.GameServer.Tests;

/// <summary>Where the tested servers keep their data: in files or, beside scripts/with-postgres, in a schema for each folder.</summary>
static class TestStore
{
    static readonly string? Database = Environment.GetEnvironmentVariable("BRIMVALE_TEST_DATABASE");

    public static bool IsShared => Database != null;

    public static GameServerHost Start(GameServerSettings settings) => GameServerHost.Start(On(settings));

    /// <summary>All that the store of a closed server holds, in one way or another.</summary>
    public static string Read(string folder) => Database == null
        ? string.Concat(Directory.GetFiles(folder).Select(file => Encoding.UTF8.GetString(File.ReadAllBytes(file))))
        : (string)Run(folder, $"SELECT schema_to_xml('{SchemaOf(folder)}', true, false, '')::text")!;

    /// <summary>Runs a statement in the store of that folder, past the server.</summary>
    public static object? Run(string folder, string sql)
    {
        using var connection = Connect(folder);
        return Run(connection, sql);
    }

    /// <summary>The first column of what a statement finds.</summary>
    public static List<string> Column(string folder, string sql)
    {
        using var connection = Connect(folder);
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        using var rows = command.ExecuteReader();
        var found = new List<string>();
        while (rows.Read()) found.Add(rows.GetString(0));
        return found;
    }

    /// <summary>Runs a statement whose locks last until the connection is closed.</summary>
    public static DbConnection Hold(string folder, string sql)
    {
        var connection = Connect(folder);
        Run(connection, "BEGIN");
        Run(connection, sql);
        return connection;
    }

    public static GameServerSettings On(GameServerSettings settings)
    {
        if (Database == null) return settings;
        Run(settings.DataFolder, $"CREATE SCHEMA IF NOT EXISTS {SchemaOf(settings.DataFolder)}");
        return settings with { Database = $"{Database};Search Path={SchemaOf(settings.DataFolder)};Maximum Pool Size=10" };
    }

    static DbConnection Connect(string folder)
    {
        DbConnection connection = Database == null
            ? new SqliteConnection($"Data Source={Path.Combine(folder, "server.db")};Pooling=False")
            : new NpgsqlConnection($"{Database};Search Path={SchemaOf(folder)};Pooling=False");
        connection.Open();
        return connection;
    }

    public static object? Run(DbConnection connection, string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        return command.ExecuteScalar();
    }

    static string SchemaOf(string folder) => "test_" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(folder)))[..32];
}
