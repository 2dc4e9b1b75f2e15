/*
 * Keeps session ends and password tries in SQL tables, for EndedSessions and PasswordTries. Each
 * account has at most one session end, and tries outside the time window are deleted whenever a
 * new one is added. The callers choose the numbers and time bounds; these methods only apply them.
 */
namespace Brimvale.GameServer;

sealed partial class SqlStoreTransaction
{
    const string SignInSchema = """
        CREATE TABLE session_ends (
            number BIGINT PRIMARY KEY, user_id VARCHAR(36) NOT NULL, kept_session VARCHAR(64) NOT NULL, end_time BIGINT NOT NULL);
        CREATE INDEX session_ends_by_user ON session_ends (user_id);
        CREATE TABLE password_tries (address VARCHAR(64) NOT NULL, caller VARCHAR(64) NOT NULL, try_time BIGINT NOT NULL);
        CREATE INDEX password_tries_by_address ON password_tries (address);
        CREATE INDEX password_tries_by_time ON password_tries (try_time);
        """;

    /// <summary>
    /// Rows that are already there take the default, which a NOT NULL column needs when it is added
    /// to a filled table.
    /// </summary>
    public const string DeviceTies = "ALTER TABLE identities ADD COLUMN tied_by VARCHAR(64) NOT NULL DEFAULT '';";

    /// <summary>
    /// The comparison is strict, so a reader that passes the last number it has seen gets only
    /// newer ones. The reader lambda takes columns by position, in the order of the SELECT.
    /// </summary>
    public List<SessionEnd> SessionEndsAfter(long number, long since) => Query(
        "SELECT number, user_id, kept_session, end_time FROM session_ends WHERE number > @p0 AND end_time >= @p1 ORDER BY number",
        row => new SessionEnd(row.GetInt64(0), row.GetString(1), row.GetString(2), row.GetInt64(3)), number, since);

    public void AddSessionEnd(SessionEnd end)
    {
        // One row is enough: the new number is higher, so tokens numbered below the old end are
        // below this one too.
        Execute("DELETE FROM session_ends WHERE user_id = @p0", end.UserId);
        InsertOf(end.UserId, "INSERT INTO session_ends (number, user_id, kept_session, end_time) VALUES (@p0, @p1, @p2, @p3)",
            end.Number, end.UserId, end.KeptSession, end.Time);
    }

    /// <summary>
    /// One item for each try, repeats included, as the caller counts them. Both bounds are
    /// exclusive: with now at 1000 and a window of 60, times 941 to 1059 count.
    /// </summary>
    public List<string> PasswordTriesFor(string address, long since, long until) => Query(
        "SELECT caller FROM password_tries WHERE address = @p0 AND try_time > @p1 AND try_time < @p2", ReadText, address, since, until);

    public void AddPasswordTry(string address, string caller, long time, long since, long until)
    {
        // This clears the tries of all addresses, and exactly those that PasswordTriesFor would
        // leave out for the same bounds.
        Execute("DELETE FROM password_tries WHERE try_time <= @p0 OR try_time >= @p1", since, until);
        Execute("INSERT INTO password_tries (address, caller, try_time) VALUES (@p0, @p1, @p2)", address, caller, time);
    }

    public void ForgetPasswordTries(string address, string caller) =>
        Execute("DELETE FROM password_tries WHERE address = @p0 AND caller = @p1", address, caller);
}
