using System.Globalization;

namespace Brimvale.GameServer;

/// <summary>The board of blue stars, by which the league finds an opponent. Scores are taken on trust: they win nothing.</summary>
sealed class LeaderboardEndpoints(IGameStore store, TimeProvider time, params IEventBoards[] events)
{
    const string BlueStars = "blue_stars_global";
    const int HighestScore = 1_000_000;
    const int MostRecords = 100;

    public void Map(Api api)
    {
        api.ForPlayers("POST /v2/leaderboard/record/write", Write);
        api.ForPlayers("GET /v2/leaderboard/{id}/by_score", ListByScore);
    }

    static string Known(string? board) => board == BlueStars ? board : throw Refusal.NotFound("There is no such leaderboard.");

    static long Number(ApiRequest request, string key) =>
        long.TryParse(request.Query(key) ?? "0", NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw Refusal.Invalid($"'{key}' must be a whole number.");

    // The score replaces the last even if it is lower, so that it fits the saves after a smaller one was taken over.
    LeaderboardRecord Write(ApiRequest request)
    {
        var given = request.Body<WriteLeaderboardRecordRequest>();
        foreach (var boards in events)
        {
            if (boards.FindRecord(given.LeaderboardId ?? "", request.UserId) is { } unchanged) return unchanged;
        }
        var board = Known(given.LeaderboardId);
        if (given.Score is < 0 or > HighestScore) throw Refusal.Invalid($"A score is 0 to {HighestScore}.");
        return store.Transact(data =>
        {
            var entry = new ScoreEntry(data.Account(request.UserId).Id, given.Score, time.GetUtcNow().ToUnixTimeMilliseconds());
            data.PutScore(board, entry);
            return Record(board, entry, rank: 1 + CountAbove(data.ScoreRanking(board), given.Score));
        });
    }

    LeaderboardRecordList ListByScore(ApiRequest request)
    {
        var board = Known(request.PathValue("id"));
        var (least, most) = (Number(request, "min_score"), Number(request, "max_score"));
        var limit = (int)Math.Clamp(Number(request, "limit"), 1, MostRecords);
        return store.Transact(data =>
        {
            // The caller's own line is left out, but takes its place among the others.
            var ranking = data.ScoreRanking(board);
            var found = ranking.After(Above(most), limit + 1).FindAll(entry => entry.Score >= least);
            var above = found.Count == 0 ? 0 : CountAbove(ranking, found[0].Score);
            var others = found.FindAll(entry => entry.UserId != request.UserId).Take(limit).ToList();
            return new LeaderboardRecordList
            {
                Records = others.ConvertAll(entry => Record(
                    board, entry, above + 1 + found.FindIndex(equal => equal.Score == entry.Score))),
                Total = others.Count,
            };
        });
    }

    /// <summary>What would come right before the first of that score.</summary>
    static ScoreEntry Above(long score) => new("", score, Written: 0);

    static int CountAbove(IRanking<ScoreEntry> ranking, long score) => ranking.CountBefore(Above(score));

    static LeaderboardRecord Record(string board, ScoreEntry entry, int rank) =>
        new() { LeaderboardId = board, OwnerId = entry.UserId, Score = entry.Score, Rank = rank };
}
