using System.Collections.Concurrent;
using System.Data;
using System.Text.RegularExpressions;
using Npgsql;

namespace Brimvale.GameServer;

/// <summary>A store in PostgreSQL. Transactions run side by side, also those of other servers on the same database.</summary>
sealed partial class PostgresStore : IGameStore
{
    const int MostTries = 100;
    const int PreparedStatements = 250;
    const int Connections = 32;

    // What a server was writing as its machine vanished stays locked until the database gives the connection up: by default for two hours.
    const string GiveUpSoon = "SET tcp_keepalives_idle = 10; SET tcp_keepalives_interval = 5; SET tcp_keepalives_count = 3; "
        + "SET tcp_user_timeout = 25000";

    readonly NpgsqlDataSource _source;
    readonly RankingMarks _marks = new();
    readonly Lock _collided = new();
    readonly ConcurrentDictionary<string, Lock> _claims = [];
    readonly SaveLine _saves;

    PostgresStore(NpgsqlDataSource source) => (_source, _saves) = (source, new SaveLine(source));

    public static PostgresStore Open(string connectionString)
    {
        // Nothing here changes a connection's state, so none has to be cleaned for the next transaction.
        var settings = new NpgsqlConnectionStringBuilder(connectionString) { NoResetOnClose = true };
        if (IsLeftOpen("Max Auto Prepare")) (settings.MaxAutoPrepare, settings.AutoPrepareMinUsages) = (PreparedStatements, 1);
        // Each new connection costs the database more than hundreds of calls.
        if (IsLeftOpen("Maximum Pool Size")) settings.MaxPoolSize = Connections;

        // One server updates the tables while the others wait; indexes of large tables take their time.
        var patient = new NpgsqlConnectionStringBuilder(settings.ToString()) { CommandTimeout = 0, Pooling = false };
        using (var store = new PostgresStore(SourceOf(patient)))
            store.RunClaimed(data => data.UpdateSchema(InItsWords), "schema");
        return new PostgresStore(SourceOf(settings));

        // The builder "contains" the defaults too.
        bool IsLeftOpen(string keyword) => !settings.ShouldSerialize(keyword);
    }

    public T Transact<T>(Func<IStoreTransaction, T> work, string? claim) => claim == null ? Run(work) : RunClaimed(work, claim);

    public T Ask<T>(Func<IStoreTransaction, T> question)
    {
        using var connection = _source.OpenConnection();
        return question(new SqlStoreTransaction(connection, null, _marks));
    }

    public Task<bool> ReplaceObject(StorageObject stored, string version) => _saves.Replace(stored, version);

    public void Dispose()
    {
        _saves.Dispose();
        _source.Dispose();
    }

    static NpgsqlDataSource SourceOf(NpgsqlConnectionStringBuilder settings)
    {
        var builder = new NpgsqlDataSourceBuilder(settings.ToString());
        builder.UsePhysicalConnectionInitializer(connection => Execute(connection, GiveUpSoon), connection =>
        {
            Execute(connection, GiveUpSoon);
            return Task.CompletedTask;
        });
        return builder.Build();
    }

    // Texts are compared byte by byte, as everywhere else in the server, whatever language the database was made for.
    static string InItsWords(string schema) => VariableText().Replace(schema, "$0 COLLATE \"C\"");

    [GeneratedRegex(@"VARCHAR\(\d+\)")]
    private static partial Regex VariableText();

    static bool IsCollision(PostgresException error) => error.SqlState is PostgresErrorCodes.SerializationFailure
        or PostgresErrorCodes.DeadlockDetected
        // Two have added the same row; the second shall find that of the first.
        or PostgresErrorCodes.UniqueViolation or PostgresErrorCodes.DuplicateTable;

    T Run<T>(Func<SqlStoreTransaction, T> work)
    {
        try
        {
            return RunOnce(work);
        }
        catch (ClaimMissing claim)
        {
            return RunClaimed(work, claim.Name);
        }
        catch (PostgresException error) when (IsCollision(error))
        {
            // Who has collided goes on behind the others who have, or all of them would meet again.
            lock (_collided) return Insist(work);
        }
    }

    // Only one connection of this process waits for those of others.
    T RunClaimed<T>(Func<SqlStoreTransaction, T> work, string claim)
    {
        lock (_claims.GetOrAdd(claim, _ => new Lock())) return Insist(work, claim);
    }

    T Insist<T>(Func<SqlStoreTransaction, T> work, string? claimed = null)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                return RunOnce(work, claimed);
            }
            catch (ClaimMissing claim) when (claimed == null)
            {
                claimed = claim.Name;
            }
            catch (PostgresException error) when (IsCollision(error) && tries < MostTries)
            {
                // Others have come in between, or those of another process.
            }
        }
    }

    T RunOnce<T>(Func<SqlStoreTransaction, T> work, string? claimed = null)
    {
        using var connection = _source.OpenConnection();
        // Before the transaction, which sees only what was there when it began.
        if (claimed != null) Execute(connection, "SELECT pg_advisory_lock(hashtextextended($1, 0))", claimed);
        try
        {
            using var transaction = connection.BeginTransaction(IsolationLevel.RepeatableRead);
            var result = work(new SqlStoreTransaction(connection, transaction, _marks, claimed ?? ""));
            transaction.Commit();
            return result;
        }
        finally
        {
            // A lost connection has no more locks.
            if (claimed != null && connection.State == ConnectionState.Open)
                Execute(connection, "SELECT pg_advisory_unlock(hashtextextended($1, 0))", claimed);
        }
    }

    static void Execute(NpgsqlConnection connection, string sql, params string[] values)
    {
        using var command = new NpgsqlCommand(sql, connection);
        foreach (var value in values) command.Parameters.Add(new() { Value = value });
        command.ExecuteNonQuery();
    }
}
