using System.Collections.Concurrent;
using System.Data;
using System.Data.Common;

namespace Brimvale.GameServer;

/// <summary>A store over a single connection to SQLite; transactions take turns.</summary>
sealed class SqlStore : IGameStore
{
    readonly DbConnection _connection;
    readonly RankingMarks _marks = new();
    readonly BlockingCollection<Task> _line = [];
    readonly Thread _counter;

    public SqlStore(DbConnection openConnection)
    {
        _connection = openConnection;
        // A lock would let newcomers pass whoever has waited for long, and stand idle while the next one wakes up.
        _counter = new Thread(Serve) { IsBackground = true, Name = "Store" };
        _counter.Start();
        try
        {
            Run(data => data.UpdateSchema());
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public T Transact<T>(Func<IStoreTransaction, T> work, string? claim) => Run(work);

    public Task<bool> ReplaceObject(StorageObject stored, string version) => Enqueue(data => data.ReplaceObject(stored, version));

    public void Dispose()
    {
        _line.CompleteAdding();
        _counter.Join();
        _connection.Dispose();
    }

    void Serve()
    {
        foreach (var turn in _line.GetConsumingEnumerable()) turn.RunSynchronously();
    }

    /// <summary>The changes of the last minutes are still in a file of their own, with the pages as they were.</summary>
    void EmptyLog()
    {
        using var command = _connection.CreateCommand();
        command.CommandText = "PRAGMA wal_checkpoint(TRUNCATE)";
        try
        {
            command.ExecuteNonQuery();
        }
        catch (DbException error) when (SqliteStore.IsAway(error))
        {
            // The deletion is kept, and the log is emptied with the next.
        }
    }

    T Run<T>(Func<SqlStoreTransaction, T> work) => Enqueue(work).GetAwaiter().GetResult();

    Task<T> Enqueue<T>(Func<SqlStoreTransaction, T> work)
    {
        var turn = new Task<T>(() =>
        {
            using var transaction = _connection.BeginTransaction(IsolationLevel.Serializable);
            var data = new SqlStoreTransaction(_connection, transaction, _marks);
            var result = work(data);
            transaction.Commit();
            if (data.HasDeletedAccount) EmptyLog();
            return result;
        }, TaskCreationOptions.RunContinuationsAsynchronously);
        _line.Add(turn);
        return turn;
    }
}
