/*
 * Reads and writes accounts, identities, settings and storage objects within one database
 * transaction. The public methods hand SQL and numbered values to Query and Execute, which build
 * their commands on the shared connection. Accounts fetched ahead by ExpectAccounts are kept until
 * the next Execute, and the ids of accounts already written are kept so that Hold needn't write
 * them again. New rows of a player go through InsertOf, which makes them collide with a deletion
 * of the same account.
 */
using System.Data.Common;

namespace Brimvale.GameServer;

/// <summary>The transaction has to run again, after whoever has the claim.</summary>
sealed class ClaimMissing(string name) : Exception
{
    public string Name => name;
}

/// <param name="claimed">The name that it has claimed; null where transactions take turns anyway.</param>
sealed partial class SqlStoreTransaction(
    DbConnection connection, DbTransaction? transaction, RankingMarks marks, string? claimed = null) : IStoreTransaction
{
    const string Accounts = "SELECT a.user_id, a.content, g.id, g.name, g.logo FROM accounts a "
        + "LEFT JOIN guild_players p ON p.user_id = a.user_id LEFT JOIN guilds g ON g.id = p.guild_id WHERE a.user_id";
    const string Identities = "SELECT kind, name, user_id, password_hash, tied_by FROM identities";
    const string Objects = "SELECT user_id, collection, object_key, content, version, update_time FROM storage_objects";
    const int FewNames = 25, ManyNames = 100;
    const string OneObject = "WHERE user_id = @p0 AND collection = @p1 AND object_key = @p2";

    /// <summary>
    /// The version is compared in the UPDATE itself, so nobody can change the object between the
    /// check and the write. A stale version matches no row.
    /// </summary>
    public const string Replacement =
        $"UPDATE storage_objects SET content = @p3, version = @p4, update_time = @p5 {OneObject} AND (version = @p6 OR @p6 = '')";

    public static object?[] ReplacementValues(StorageObject stored, string version) =>
        [stored.UserId, stored.Collection, stored.Key, stored.Value, stored.Version, stored.UpdateTime, version];

    public void Claim(string name)
    {
        // With "a" claimed, asking for "a" passes and "b" throws.
        if (claimed != null && claimed != name) throw new ClaimMissing(name);
    }

    public string? FindSetting(string name) => Query("SELECT content FROM settings WHERE name = @p0", ReadText, name).FirstOrDefault();

    public void PutSetting(string name, string value) => UpdateOrInsert(
        "UPDATE settings SET content = @p1 WHERE name = @p0", "INSERT INTO settings (name, content) VALUES (@p0, @p1)", name, value);

    /// <summary>
    /// An unknown id yields a default tuple whose function is null, so the result is null.
    /// </summary>
    public StoredAccount? FindAccount(string userId) => _expected.TryGetValue(userId, out var known)
        ? known()
        : Query($"{Accounts} = @p0", ReadAccount, userId).FirstOrDefault().Account?.Invoke();

    public void ExpectAccounts(IEnumerable<string> userIds)
    {
        var unknown = userIds.Where(id => !_expected.ContainsKey(id));
        // An id without an account gets no entry, so FindAccount asks the database for it again.
        foreach (var (id, account) in QueryEach(names => $"{Accounts} IN ({names})", unknown, ReadAccount)) _expected[id] = account;
    }

    public bool HasAccount(string userId) => Count("SELECT COUNT(*) FROM accounts WHERE user_id = @p0", userId) > 0;

    public void PutAccount(StoredAccount account)
    {
        // The write below touches the account's row itself, so a later Hold can do without.
        _held.Add(account.Id);
        UpdateOrInsert(
            "UPDATE accounts SET content = @p1 WHERE user_id = @p0",
            "INSERT INTO accounts (user_id, content) VALUES (@p0, @p1)",
            account.Id, StoreJson.Write(account));
        // Keeps the copy in the guild's list in step. For a player without a guild it matches no
        // row.
        Execute("UPDATE guild_players SET last_active = @p1 WHERE user_id = @p0", account.Id, account.LastActive);
    }

    public int CountAccounts() => Count("SELECT COUNT(*) FROM accounts");

    /// <summary>
    /// Set as soon as DeleteAccount is called, even for an id that matches nothing.
    /// </summary>
    public bool HasDeletedAccount { get; private set; }

    public void DeleteAccount(string userId)
    {
        HasDeletedAccount = true;
        // Writes the account's row before anything is deleted, so that an insert for the same
        // player in another transaction collides with it.
        Hold(userId);
        Execute("DELETE FROM storage_objects WHERE user_id = @p0", userId);
        Execute("DELETE FROM gifts WHERE recipient = @p0", userId);
        Execute("DELETE FROM gift_claims WHERE user_id = @p0", userId);
        Execute("DELETE FROM scores WHERE user_id = @p0", userId);
        Execute("DELETE FROM event_entries WHERE user_id = @p0", userId);
        DeleteGuildPlayer(userId);
        DeleteRaidPlayer(userId);
        Execute("DELETE FROM league_entries WHERE user_id = @p0", userId);
        Execute("DELETE FROM identities WHERE user_id = @p0", userId);
        Execute("DELETE FROM session_ends WHERE user_id = @p0", userId);
        // The deletes above name each table because none of them counts on a cascade; a new table
        // with rows of players needs its own.
        Execute("DELETE FROM accounts WHERE user_id = @p0", userId);
    }

    public Identity? FindIdentity(string kind, string name) =>
        Query($"{Identities} WHERE kind = @p0 AND name = @p1", ReadIdentity, kind, name).FirstOrDefault();

    public List<Identity> IdentitiesOf(string userId) => Query($"{Identities} WHERE user_id = @p0 ORDER BY name", ReadIdentity, userId);

    /// <summary>
    /// The key is kind and name, so putting a known name with another user id moves it to that
    /// user.
    /// </summary>
    public void PutIdentity(Identity identity) => UpdateOrInsertOf(
        identity.UserId, "UPDATE identities SET user_id = @p2, password_hash = @p3, tied_by = @p4 WHERE kind = @p0 AND name = @p1",
        "INSERT INTO identities (kind, name, user_id, password_hash, tied_by) VALUES (@p0, @p1, @p2, @p3, @p4)",
        identity.Kind, identity.Name, identity.UserId, identity.PasswordHash, identity.TiedBy);

    public void DeleteIdentity(string kind, string name) => Execute("DELETE FROM identities WHERE kind = @p0 AND name = @p1", kind, name);

    public StorageObject? FindObject(string userId, string collection, string key) =>
        Query($"{Objects} {OneObject}", ReadObject, userId, collection, key).FirstOrDefault();

    /// <summary>
    /// A sum over no rows is null, so a player without objects needs COALESCE to get (0, 0).
    /// </summary>
    public (int Count, long Bytes) SizeOfObjects(string userId) => Query(
        "SELECT COUNT(*), COALESCE(SUM(octet_length(content)), 0) FROM storage_objects WHERE user_id = @p0",
        row => (row.GetInt32(0), row.GetInt64(1)), userId)[0];

    public void AddObject(StorageObject stored) => InsertOf(
        stored.UserId!, "INSERT INTO storage_objects (user_id, collection, object_key, content, version, update_time) "
            + "VALUES (@p0, @p1, @p2, @p3, @p4, @p5)",
        stored.UserId, stored.Collection, stored.Key, stored.Value, stored.Version, stored.UpdateTime);

    /// <summary>
    /// False means that the object is missing or has another version.
    /// </summary>
    public bool ReplaceObject(StorageObject stored, string version) => Execute(Replacement, ReplacementValues(stored, version)) > 0;

    public void DeleteObject(string userId, string collection, string key) =>
        Execute($"DELETE FROM storage_objects {OneObject}", userId, collection, key);

    readonly RankingMarks _marks = marks;

    // Each call makes the account anew, since callers change it. Any change of the store empties this.
    readonly Dictionary<string, Func<StoredAccount>> _expected = [];

    // Accounts that this transaction has changed.
    readonly HashSet<string> _held = [];

    static string ReadText(DbDataReader row) => row.GetString(0);

    // The profile names the guild of this moment, whatever was stored with it.
    static (string Id, Func<StoredAccount> Account) ReadAccount(DbDataReader row)
    {
        // Copied out now, since the reader is closed by the time the function below runs.
        var (content, guild) = (row.GetString(1), row.IsDBNull(2) ? default : (row.GetString(2), row.GetString(3), row.GetString(4)));
        return (row.GetString(0), () =>
        {
            var account = StoreJson.Read<StoredAccount>(content);
            // Older servers took whatever they were sent.
            if (account.Profile.DisplayName is { } name) account.Profile.DisplayName = ShownWords.Clean(name);
            account.Profile.Guild = guild.Item1 == null ? null : new GuildData { Id = guild.Item1, Name = guild.Item2, Logo = guild.Item3 };
            return account;
        }
        );
    }

    static Identity ReadIdentity(DbDataReader row) =>
        new(row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetString(4));

    static StorageObject ReadObject(DbDataReader row) => new()
    {
        UserId = row.GetString(0),
        Collection = row.GetString(1),
        Key = row.GetString(2),
        Value = row.GetString(3),
        Version = row.GetString(4),
        UpdateTime = row.GetString(5),
    };

    void UpdateOrInsert(string update, string insert, params object?[] values)
    {
        // Both statements share one array, so a number must mean the same value in each. The count
        // has to include rows whose values stay the same, or the insert would hit the primary key.
        if (Execute(update, values) == 0) Execute(insert, values);
    }

    void UpdateOrInsertOf(string userId, string update, string insert, params object?[] values)
    {
        if (Execute(update, values) == 0) InsertOf(userId, insert, values);
    }

    /// <summary>
    /// Adds a row of a player. Whoever deletes the account meanwhile doesn't see it, so both must change the account: one then runs again.
    /// </summary>
    void InsertOf(string userId, string insert, params object?[] values)
    {
        Hold(userId);
        Execute(insert, values);
    }

    void Hold(string userId)
    {
        // Setting the content to itself alters nothing but still writes the row, which is what
        // makes two transactions collide. Add returns false for an account already held.
        if (userId != "" && _held.Add(userId)) Execute("UPDATE accounts SET content = content WHERE user_id = @p0", userId);
    }

    int Count(string sql, params object?[] values) => Query(sql, row => row.GetInt32(0), values)[0];

    int Execute(string sql, params object?[] values)
    {
        // Any write may change an account or its guild, so one PutAccount drops all that
        // ExpectAccounts has fetched.
        _expected.Clear();
        using var command = Command(sql, values);
        return command.ExecuteNonQuery();
    }

    /// <summary>
    /// Reads everything before it returns, so callers can run other commands while they go through
    /// the list.
    /// </summary>
    List<T> Query<T>(string sql, Func<DbDataReader, T> read, params object?[] values)
    {
        using var command = Command(sql, values);
        using var rows = command.ExecuteReader();
        var found = new List<T>();
        while (rows.Read()) found.Add(read(rows));
        return found;
    }

    /// <summary>Asks for several rows at once.</summary>
    /// <param name="sql">Makes the question of the list of names.</param>
    List<T> QueryEach<T>(Func<string, string> sql, IEnumerable<string> ids, Func<DbDataReader, T> read, params object[] values)
    {
        // No ids means no chunks, and so no query.
        var asked = ids.Distinct().ToList();
        // Nearly always as many, so that the database knows the query.
        var atOnce = asked.Count > FewNames ? ManyNames : FewNames;
        var names = string.Join(", ", Enumerable.Range(values.Length, atOnce).Select(index => $"@p{index}"));
        // Short chunks are filled up with their first id, which adds no rows to an IN. So 30 ids
        // make one query of 100 places, 70 of them repeats.
        return
        [
            .. asked.Chunk(atOnce).SelectMany(some =>
                Query(sql(names), read, [.. values, .. some, .. Enumerable.Repeat(some[0], atOnce - some.Length)])),
        ];
    }

    DbCommand Command(string sql, object?[] values)
    {
        var command = connection.CreateCommand();
        command.Transaction = transaction;
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++)
        {
            var parameter = command.CreateParameter();
            parameter.ParameterName = $"@p{i}";
            parameter.Value = values[i];
            command.Parameters.Add(parameter);
        }
        return command;
    }
}
