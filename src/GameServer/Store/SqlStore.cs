using System.Data;
using System.Data.Common;

namespace Brimvale.GameServer;

/// <summary>The store in plain SQL, over any database's connection; transactions take turns.</summary>
sealed class SqlStore : IGameStore
{
    const string Schema = """
        CREATE TABLE IF NOT EXISTS settings (name VARCHAR(64) PRIMARY KEY, content TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS accounts (user_id VARCHAR(36) PRIMARY KEY, content TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS identities (
            kind VARCHAR(16) NOT NULL, name VARCHAR(255) NOT NULL, user_id VARCHAR(36) NOT NULL, password_hash TEXT NOT NULL,
            PRIMARY KEY (kind, name));
        CREATE INDEX IF NOT EXISTS identities_by_user ON identities (user_id);
        CREATE TABLE IF NOT EXISTS storage_objects (
            user_id VARCHAR(36) NOT NULL, collection VARCHAR(128) NOT NULL, object_key VARCHAR(128) NOT NULL,
            content TEXT NOT NULL, version VARCHAR(32) NOT NULL, update_time VARCHAR(32) NOT NULL,
            PRIMARY KEY (user_id, collection, object_key));
        CREATE TABLE IF NOT EXISTS gifts (
            id VARCHAR(64) PRIMARY KEY, recipient VARCHAR(36) NOT NULL, message TEXT NOT NULL, items TEXT NOT NULL, sent BIGINT NOT NULL);
        CREATE INDEX IF NOT EXISTS gifts_by_recipient ON gifts (recipient);
        CREATE TABLE IF NOT EXISTS gift_claims (
            user_id VARCHAR(36) NOT NULL, gift_id VARCHAR(64) NOT NULL, claimed BIGINT NOT NULL, token_hash VARCHAR(64) NOT NULL,
            PRIMARY KEY (user_id, gift_id));
        CREATE TABLE IF NOT EXISTS scores (
            board VARCHAR(64) NOT NULL, user_id VARCHAR(36) NOT NULL, score BIGINT NOT NULL, written BIGINT NOT NULL,
            PRIMARY KEY (board, user_id));
        CREATE INDEX IF NOT EXISTS scores_by_score ON scores (board, score);
        """;

    readonly DbConnection _connection;
    readonly Lock _turn = new();

    public SqlStore(DbConnection openConnection)
    {
        _connection = openConnection;
        using var command = _connection.CreateCommand();
        command.CommandText = Schema + SqlStoreTransaction.EventsSchema + SqlStoreTransaction.GuildsSchema
            + SqlStoreTransaction.RaidSchema + SqlStoreTransaction.LeagueSchema;
        command.ExecuteNonQuery();
    }

    public T Transact<T>(Func<IStoreTransaction, T> work)
    {
        lock (_turn)
        {
            using var transaction = _connection.BeginTransaction(IsolationLevel.Serializable);
            var result = work(new SqlStoreTransaction(transaction));
            transaction.Commit();
            return result;
        }
    }

    public void Dispose()
    {
        lock (_turn) _connection.Dispose();
    }
}
