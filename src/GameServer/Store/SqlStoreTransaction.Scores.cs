/*
 * Keeps one score for each player on a board and ranks them.
 */
namespace Brimvale.GameServer;

sealed partial class SqlStoreTransaction
{
    public void PutScore(string board, ScoreEntry entry) => UpdateOrInsertOf(
        entry.UserId, "UPDATE scores SET score = @p2, written = @p3 WHERE board = @p0 AND user_id = @p1",
        "INSERT INTO scores (board, user_id, score, written) VALUES (@p0, @p1, @p2, @p3)",
        board, entry.UserId, entry.Score, entry.Written);

    /// <summary>
    /// The SQL order and the values taken from an entry must match term by term: highest score
    /// first, then the earlier written, then the user id. The index scores_by_place follows the
    /// same order.
    /// </summary>
    public IRanking<ScoreEntry> ScoreRanking(string board) => new Ranking<ScoreEntry>(
        this, "user_id, score, written", "scores WHERE board = @p0", ["-score", "written", "user_id"],
        entry => [-entry.Score, entry.Written, entry.UserId], row => new ScoreEntry(row.GetString(0), row.GetInt64(1), row.GetInt64(2)),
        playerOf: null, board);
}
