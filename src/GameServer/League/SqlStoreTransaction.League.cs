/*
 * Keeps the league's entries in one table, a row for each player and season, and turns rows into
 * LeagueEntry and back. The column list, the values in PutLeagueEntry and the positions in
 * ReadLeagueEntry follow one order, so a new column must be added to all of them and to the
 * schema. LeagueRanking hands the same columns and reader to Ranking.
 */
using System.Data.Common;

namespace Brimvale.GameServer;

sealed partial class SqlStoreTransaction
{
    /// <summary>
    /// A table that is already there is left as it is, so a column changed here does not reach an
    /// existing database.
    /// </summary>
    public const string LeagueSchema = """
        CREATE TABLE IF NOT EXISTS league_entries (
            season INTEGER NOT NULL, user_id VARCHAR(36) NOT NULL, league INTEGER NOT NULL, score BIGINT NOT NULL,
            scored_at BIGINT NOT NULL, closing_league INTEGER NOT NULL, closing_score BIGINT NOT NULL, closed INTEGER NOT NULL,
            PRIMARY KEY (season, user_id));
        CREATE INDEX IF NOT EXISTS league_entries_by_score ON league_entries (season, score);
        CREATE INDEX IF NOT EXISTS league_entries_by_league ON league_entries (season, league, score);
        CREATE INDEX IF NOT EXISTS league_entries_by_user ON league_entries (user_id);
        """;

    const string LeagueColumns = "season, user_id, league, score, scored_at, closing_league, closing_score, closed";

    public LeagueEntry? FindLeagueEntry(int season, string userId) => Query(
        $"SELECT {LeagueColumns} FROM league_entries WHERE season = @p0 AND user_id = @p1",
        ReadLeagueEntry, season, userId).FirstOrDefault();

    public LeagueEntry? FindLeagueEntryBefore(int season, string userId) => Query(
        $"SELECT {LeagueColumns} FROM league_entries WHERE season < @p0 AND user_id = @p1 ORDER BY season DESC LIMIT 1",
        ReadLeagueEntry, season, userId).FirstOrDefault();

    public void PutLeagueEntry(LeagueEntry entry) => UpdateOrInsertOf(
        entry.UserId,
        "UPDATE league_entries SET league = @p2, score = @p3, scored_at = @p4, closing_league = @p5, closing_score = @p6, closed = @p7 "
            + "WHERE season = @p0 AND user_id = @p1",
        $"INSERT INTO league_entries ({LeagueColumns}) VALUES (@p0, @p1, @p2, @p3, @p4, @p5, @p6, @p7)",
        entry.Season, entry.UserId, entry.League, entry.Score, entry.ScoredAt, entry.Closing.League, entry.Closing.Score,
        entry.IsClosed ? 1 : 0);

    public void DeleteLaterSeasons(int season, string userId) => Execute(
        "DELETE FROM league_entries WHERE season > @p0 AND user_id = @p1", season, userId);

    /// <summary>
    /// Takes the whole season, for all players. With seasons 2 to 9 stored, 10 running and 6 kept,
    /// the limit is 9 - 6 = 3, so season 2 goes and a second call deletes nothing. Without an
    /// earlier season MAX is NULL, and no row matches.
    /// </summary>
    public void DeleteOldestSeason(int running, int kept) => Execute(
        "DELETE FROM league_entries WHERE season = (SELECT MIN(season) FROM league_entries) "
            + "AND season < (SELECT MAX(season) FROM league_entries WHERE season < @p0) - @p1", running, kept);

    public IRanking<LeagueEntry> LeagueRanking(int season, int league) => new Ranking<LeagueEntry>(
        this, LeagueColumns, $"league_entries WHERE season = @p0 {(league == 0 ? "" : "AND league = @p1")} AND -score < 0",
        ["-score", "scored_at", "user_id"], entry => [-entry.Score, entry.ScoredAt, entry.UserId], ReadLeagueEntry, entry => entry.UserId,
        league == 0 ? [season] : [season, league]);

    static LeagueEntry ReadLeagueEntry(DbDataReader row) => new(row.GetInt32(0), row.GetString(1))
    {
        League = row.GetInt32(2),
        Score = row.GetInt64(3),
        ScoredAt = row.GetInt64(4),
        Closing = (row.GetInt32(5), row.GetInt64(6)),
        IsClosed = row.GetInt32(7) != 0,
    };
}
