using System.Data;
using System.Data.Common;

namespace Brimvale.GameServer;

/// <summary>A store over a single connection; transactions take turns.</summary>
sealed class SqlStore : IGameStore
{
    readonly DbConnection _connection;
    readonly RankingMarks _marks = new();
    readonly Lock _turn = new();

    public SqlStore(DbConnection openConnection)
    {
        _connection = openConnection;
        Run(data => data.UpdateSchema());
    }

    public T Transact<T>(Func<IStoreTransaction, T> work, string? claim) => Run(work);

    public void Dispose()
    {
        lock (_turn) _connection.Dispose();
    }

    T Run<T>(Func<SqlStoreTransaction, T> work)
    {
        lock (_turn)
        {
            using var transaction = _connection.BeginTransaction(IsolationLevel.Serializable);
            var result = work(new SqlStoreTransaction(_connection, transaction, _marks));
            transaction.Commit();
            return result;
        }
    }
}
