/*
 * Serves the calls of one score event and turns the state of a round into its wire types. Join,
 * Sync and End each run inside one EventRounds.Visit, so the change and the answer that describes
 * it share a transaction and a clock reading. They act on the visit first and call Describe last,
 * because joining or collecting changes what the visit shows. FindRecord answers for the world's
 * board without a visit, from a board id that contains the round's id.
 */
namespace Brimvale.GameServer;

/// <summary>The high score. An entry's score is the most balls of one board.</summary>
sealed class HighScoreEndpoints(IGameStore store, Calendar calendar, GameServerSettings settings) : IEventBoards
{
    const string Route = "POST /v2/tolvat_highscore/";
    const string BoardPrefix = "tolvathighscore_global_";
    const long HighestScore = 1_000_000_000_000_000;

    readonly EventRounds _rounds = new(store, calendar, "tolvat_highscore", "high-score");

    public void Map(Api api)
    {
        api.ForVisitors(Route + "join", request => Join(request.UserId, request.Body<TolvatHighscoreJoinReq>()));
        api.ForVisitors(Route + "sync", request => Sync(request.UserId, request.Body<TolvatHighscoreSyncReq>()));
        api.ForVisitors(Route + "end", request => End(request.UserId, request.Body<TolvatHighscoreEndReq>()));
        if (!settings.AllowsDebugCalls) return;

        api.ForPlayers(Route + "debug/create_round", request => CreateRound(request.Body<TolvatHighscoreDebugCreateRoundReq>()));
        api.ForPlayers(Route + "debug/end", request => EndEarly(request.UserId, request.Body<TolvatHighscoreDebugEndReq>()));
    }

    /// <summary>
    /// With the prefix cut off, the rest of the board id is the round id. Null means that the board
    /// has another prefix; a matching one whose round the player never entered throws instead. An
    /// entry with score 0 is below leastListed, so its record has rank 0.
    /// </summary>
    public LeaderboardRecord? FindRecord(string boardId, string userId) => boardId.StartsWith(BoardPrefix, StringComparison.Ordinal)
        ? _rounds.RecordOf(boardId, boardId[BoardPrefix.Length..], userId, leastListed: 1, entry => entry.Score)
        : null;

    TolvatHighscoreJoinResp Join(string userId, TolvatHighscoreJoinReq wish) => _rounds.Visit(userId, visit =>
    {
        visit.Join();
        return new TolvatHighscoreJoinResp { Data = Describe(visit, wish.LeaderboardScoresConfig) };
    });

    // A record that is meant for another round is no error: the game may not know yet that its round is over.
    TolvatHighscoreSyncResp Sync(string userId, TolvatHighscoreSyncReq wish) => _rounds.Visit(userId, visit =>
    {
        if (wish.Score is < 0 or > HighestScore) throw Refusal.Invalid($"A score is 0 to {HighestScore}.");
        // Submit checks by itself that the round is running and that the score is higher, so a
        // repeated call does no harm. Its result is dropped, since the described entry shows what
        // was kept.
        if (wish.EventId == visit.RoundId) visit.Submit(wish.Score);
        return new TolvatHighscoreSyncResp { Data = Describe(visit, wish.LeaderboardScoresConfig) };
    });

    /// <summary>
    /// The order of the two properties matters: Collect moves the visit on, and Describe must then
    /// show the next round. A repeated call no longer finds its round id in the visit, so it gets
    /// false and collects nothing else.
    /// </summary>
    TolvatHighscoreEndResp End(string userId, TolvatHighscoreEndReq wish) => _rounds.Visit(userId, visit => new TolvatHighscoreEndResp
    {
        Success = wish.EventId == visit.RoundId && visit.Collect(),
        Data = Describe(visit, wish.LeaderboardScoresConfig),
    });

    TolvatHighscoreDebugCreateRoundResp CreateRound(TolvatHighscoreDebugCreateRoundReq wish) =>
        new() { EventId = _rounds.CreateTestRound(wish.StartInSeconds, wish.DurationSeconds) };

    TolvatHighscoreDebugEndResp EndEarly(string userId, TolvatHighscoreDebugEndReq wish)
    {
        // The end must be noted before Visit starts, since Visit takes the calendar's changes
        // once, at its beginning.
        _rounds.EndEarly(wish.EventId);
        return new() { Data = _rounds.Visit(userId, visit => Describe(visit, null)) };
    }

    static TolvatHighscoreEventData Describe(RoundVisit visit, TolvatHighscoreNumScores? wanted)
    {
        wanted ??= new();
        // The group is listed from score 0, so that a player appears in it directly after joining,
        // while the world needs a score of 1.
        return new TolvatHighscoreEventData
        {
            EventId = visit.RoundId,
            Timing = visit.Timing,
            Status = visit.Status switch
            {
                RoundStatus.Anticipation => TolvatHighscoreStatus.ANTICIPATION,
                RoundStatus.NotJoined => TolvatHighscoreStatus.NOT_JOINED,
                RoundStatus.Joined => TolvatHighscoreStatus.JOINED,
                RoundStatus.Finished => TolvatHighscoreStatus.FINISHED,
                _ => TolvatHighscoreStatus.NO_EVENT,
            },
            GroupLeaderboard = Show(visit.Group(leastScore: 0, Row)),
            GlobalLeaderboard = Show(visit.World(leastScore: 1, Row)),
        };

        PlayerData Row(EventEntry entry, int place) => visit.Show(entry.UserId, entry.Score, place);

        // The player's own row is built from the entry and not from the board's rows, so it is
        // there with zeros even before joining, when the group board is null and its lists are
        // empty.
        TolvatHighscoreLeaderboardData Show(Board<PlayerData>? board) => new()
        {
            Player = visit.Show(visit.UserId, visit.Entry?.Score ?? 0, board?.OwnPlace ?? 0),
            TopPlayers = board?.Top(wanted.MaxTopScores) ?? [],
            AheadPlayers = board?.Ahead(wanted.MaxAheadScores) ?? [],
            BehindPlayers = board?.Behind(wanted.MaxBehindScores) ?? [],
        };
    }
}
