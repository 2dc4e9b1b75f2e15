using System.Data;
using System.Text.RegularExpressions;
using Npgsql;

namespace Brimvale.GameServer;

/// <summary>A store in PostgreSQL. Transactions run side by side, also those of other servers on the same database.</summary>
sealed partial class PostgresStore : IGameStore
{
    const int MostTries = 100;
    const int PreparedStatements = 250;

    readonly NpgsqlDataSource _source;
    readonly RankingMarks _marks = new();
    readonly Lock _collided = new();

    PostgresStore(NpgsqlDataSource source) => _source = source;

    public static PostgresStore Open(string connectionString)
    {
        // Nothing here changes a connection's state, so none has to be cleaned for the next transaction.
        var settings = new NpgsqlConnectionStringBuilder(connectionString) { NoResetOnClose = true };
        if (!settings.ContainsKey("Max Auto Prepare")) settings.MaxAutoPrepare = PreparedStatements;
        var store = new PostgresStore(NpgsqlDataSource.Create(settings));
        try
        {
            store.Run(data => data.UpdateSchema(InItsWords));
            return store;
        }
        catch
        {
            store.Dispose();
            throw;
        }
    }

    public T Transact<T>(Func<IStoreTransaction, T> work) => Run(work);

    public void Dispose() => _source.Dispose();

    // Texts are compared byte by byte, as everywhere else in the server, whatever language the database was made for.
    static string InItsWords(string schema) => VariableText().Replace(schema, "$0 COLLATE \"C\"");

    [GeneratedRegex(@"VARCHAR\(\d+\)")]
    private static partial Regex VariableText();

    static bool IsCollision(PostgresException error) => error.SqlState is PostgresErrorCodes.SerializationFailure
        or PostgresErrorCodes.DeadlockDetected
        // Two have added the same row; the second shall find that of the first.
        or PostgresErrorCodes.UniqueViolation or PostgresErrorCodes.DuplicateTable;

    // Who has collided goes on behind the others who have, or all of them would meet again.
    T Run<T>(Func<SqlStoreTransaction, T> work)
    {
        try
        {
            return RunOnce(work);
        }
        catch (PostgresException error) when (IsCollision(error))
        {
            lock (_collided)
            {
                for (var tries = 2; ; tries++)
                {
                    try
                    {
                        return RunOnce(work);
                    }
                    catch (PostgresException again) when (IsCollision(again) && tries < MostTries)
                    {
                        // Others have come in between, or those of another process.
                    }
                }
            }
        }
    }

    T RunOnce<T>(Func<SqlStoreTransaction, T> work)
    {
        using var connection = _source.OpenConnection();
        using var transaction = connection.BeginTransaction(IsolationLevel.RepeatableRead);
        var result = work(new SqlStoreTransaction(transaction, _marks));
        transaction.Commit();
        return result;
    }
}
