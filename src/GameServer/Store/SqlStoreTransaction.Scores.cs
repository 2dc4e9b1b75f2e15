namespace Brimvale.GameServer;

sealed partial class SqlStoreTransaction
{
    public void PutScore(string board, string userId, long score, long written) => UpdateOrInsert(
        "UPDATE scores SET score = @p2, written = @p3 WHERE board = @p0 AND user_id = @p1",
        "INSERT INTO scores (board, user_id, score, written) VALUES (@p0, @p1, @p2, @p3)",
        board, userId, score, written);

    public int CountScoresAbove(string board, long score) =>
        Count("SELECT COUNT(*) FROM scores WHERE board = @p0 AND score > @p1", board, score);

    public List<(string UserId, long Score)> HighestScores(string board, long least, long most, int limit) => Query(
        "SELECT user_id, score FROM scores WHERE board = @p0 AND score >= @p1 AND score <= @p2 "
        + "ORDER BY score DESC, written LIMIT @p3",
        row => (row.GetString(0), row.GetInt64(1)), board, least, most, limit);
}
