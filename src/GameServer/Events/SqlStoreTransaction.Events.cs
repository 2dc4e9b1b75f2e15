/*
 * Keeps the event entries in SQL, one row for each player and round. RoundVisit reads a player's
 * rows, asks for the newest group when joining, and writes each change back through PutEntry.
 * Columns and parameters are matched by position alone, so EntryColumns, ReadEntry and the
 * arguments of PutEntry must keep one order.
 */
using System.Data.Common;

namespace Brimvale.GameServer;

sealed partial class SqlStoreTransaction
{
    /// <summary>
    /// An existing table is left as it is, so a column added here does not reach a database that
    /// already has the table.
    /// </summary>
    public const string EventsSchema = """
        CREATE TABLE IF NOT EXISTS event_entries (
            round_id VARCHAR(128) NOT NULL, user_id VARCHAR(36) NOT NULL, feature_id VARCHAR(128) NOT NULL,
            start_time BIGINT NOT NULL, end_time BIGINT NOT NULL, league INTEGER NOT NULL, group_number INTEGER NOT NULL,
            score BIGINT NOT NULL, scored_at BIGINT NOT NULL, collected INTEGER NOT NULL, PRIMARY KEY (round_id, user_id));
        CREATE INDEX IF NOT EXISTS event_entries_by_user ON event_entries (user_id);
        """;

    const string EntryColumns = "round_id, user_id, feature_id, start_time, end_time, league, group_number, score, scored_at, collected";

    public List<EventEntry> EntriesOfPlayer(string featureId, string userId) => Query(
        $"SELECT {EntryColumns} FROM event_entries WHERE feature_id = @p0 AND user_id = @p1 ORDER BY start_time",
        ReadEntry, featureId, userId);

    /// <summary>
    /// The sort columns and the values taken from an entry must match one by one. Descending ones
    /// are negated, so that one ascending order serves: league 2 with score 30 gives -2, -30 and
    /// stands before league 1 with 90. The user id settles the last ties.
    /// </summary>
    public IRanking<EventEntry> EventRanking(string roundId, long leastScore, EventEntry? groupOf) => new Ranking<EventEntry>(
        this, EntryColumns,
        $"event_entries WHERE round_id = @p0 AND score >= @p1 {(groupOf == null ? "" : "AND league = @p2 AND group_number = @p3")}",
        ["-league", "-score", "scored_at", "user_id"], entry => [-entry.League, -entry.Score, entry.ScoredAt, entry.UserId],
        ReadEntry, entry => entry.UserId,
        groupOf == null ? [roundId, leastScore] : [roundId, leastScore, groupOf.League, groupOf.Group]);

    /// <summary>
    /// Without a row the default (0, 0) comes back, which Join takes as a sign to open group 1.
    /// </summary>
    public (int Number, int Members) NewestGroup(string roundId, int league) => Query(
        "SELECT group_number, COUNT(*) FROM event_entries WHERE round_id = @p0 AND league = @p1 "
            + "GROUP BY group_number ORDER BY group_number DESC LIMIT 1",
        row => (row.GetInt32(0), row.GetInt32(1)), roundId, league).FirstOrDefault();

    public void PutEntry(EventEntry entry) => UpdateOrInsertOf(
        entry.UserId, "UPDATE event_entries SET score = @p7, scored_at = @p8, collected = @p9 WHERE round_id = @p0 AND user_id = @p1",
        $"INSERT INTO event_entries ({EntryColumns}) VALUES (@p0, @p1, @p2, @p3, @p4, @p5, @p6, @p7, @p8, @p9)",
        entry.RoundId, entry.UserId, entry.FeatureId, entry.Start, entry.End, entry.League, entry.Group,
        entry.Score, entry.ScoredAt, entry.IsCollected ? 1 : 0);

    public void DeleteOldRounds(string featureId, int kept)
    {
        var ends = Query("SELECT DISTINCT end_time FROM event_entries WHERE feature_id = @p0 ORDER BY end_time DESC",
            row => row.GetInt64(0), featureId);
        // The ends run from latest to earliest, so ends[kept - 1] is the oldest to keep; kept must
        // be at least 1. With 27 ends and 26 kept, only the last one's rows go.
        if (ends.Count > kept) Execute("DELETE FROM event_entries WHERE feature_id = @p0 AND end_time < @p1", featureId, ends[kept - 1]);
    }

    static EventEntry ReadEntry(DbDataReader row) =>
        new(row.GetString(0), row.GetString(1), row.GetString(2), row.GetInt64(3), row.GetInt64(4), row.GetInt32(5), row.GetInt32(6))
        {
            Score = row.GetInt64(7),
            ScoredAt = row.GetInt64(8),
            IsCollected = row.GetInt32(9) != 0,
        };
}
