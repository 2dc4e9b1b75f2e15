
/*
 * Serves an event in which players compete by league first and by waves cleared second. Entries
 * keep the two apart: Submit cuts the league off the score it receives, and Points puts the
 * entry's league back into each score that goes out. The player calls each run in one
 * EventRounds.Visit, changing the round before Describe reads it, since Collect replaces the entry
 * and the round that the visit holds. FindRecord and Describe list the world from the same least
 * number of waves, so both rank by the same rule.
 */
namespace Brimvale.GameServer;

/// <summary>The infinite waves. An entry's score is the waves cleared; on the wire its league stands before them, in thousands.</summary>
sealed class InfiniteWavesEndpoints(IGameStore store, Calendar calendar, GameServerSettings settings) : IEventBoards
{
    const string Route = "POST /v2/tolvat_infinite_waves/";
    const string BoardPrefix = "tolvat_infinite_waves_global_";
    /// <summary>
    /// LeaguePrefix must stay greater than MostWaves, or the waves would run over into the league's
    /// digits.
    /// </summary>
    const int Leagues = 19, LeaguePrefix = 1000, MostWaves = 100, WavesForTheWorld = 5;

    readonly EventRounds _rounds = new(store, calendar, "tolvat_infinite_waves", "infinite-waves");

    public void Map(Api api)
    {
        api.ForVisitors(Route + "join", request => Join(request.UserId, request.Body<TolvatInfiniteWavesJoinReq>()));
        api.ForVisitors(Route + "sync", request => Sync(request.UserId, request.Body<TolvatInfiniteWavesSyncReq>()));
        api.ForVisitors(Route + "score_submit", request => Submit(request.UserId, request.Body<TolvatInfiniteWavesScoreSubmitReq>()));
        api.ForVisitors(Route + "end", request => End(request.UserId, request.Body<TolvatInfiniteWavesEndReq>()));
        if (!settings.AllowsDebugCalls) return;

        api.ForPlayers(Route + "debug/create_round", request => CreateRound(request.Body<TolvatInfiniteWavesDebugCreateRoundReq>()));
        api.ForPlayers(Route + "debug/end", request => EndEarly(request.UserId, request.Body<TolvatInfiniteWavesDebugEndReq>()));
    }

    /// <summary>
    /// The limit is compared with the bare waves, but the record's score comes from Points. In
    /// league 3, 12 waves give 3012 and a place, while 4 waves give 3004 and rank 0.
    /// </summary>
    public LeaderboardRecord? FindRecord(string boardId, string userId) => boardId.StartsWith(BoardPrefix, StringComparison.Ordinal)
        ? _rounds.RecordOf(boardId, boardId[BoardPrefix.Length..], userId, WavesForTheWorld, Points)
        : null;

    TolvatInfiniteWavesJoinResp Join(string userId, TolvatInfiniteWavesJoinReq wish) => _rounds.Visit(userId, visit =>
    {
        // The range is checked before the status, so a wrong league is refused even when the
        // player has joined already. A valid one then changes nothing, as the first join settles
        // the league for the round.
        if (wish.LeagueId is < 1 or > Leagues) throw Refusal.Invalid($"The leagues are 1 to {Leagues}.");
        visit.Join(wish.LeagueId);
        return new TolvatInfiniteWavesJoinResp { Data = Describe(visit, wish.GlobalLeaderboardNumScores) };
    });

    TolvatInfiniteWavesSyncResp Sync(string userId, TolvatInfiniteWavesSyncReq wish) =>
        new() { Data = _rounds.Visit(userId, visit => Describe(visit, wish.GlobalLeaderboardNumScores)) };

    TolvatInfiniteWavesScoreSubmitResp Submit(string userId, TolvatInfiniteWavesScoreSubmitReq wish) => _rounds.Visit(userId, visit =>
    {
        // Only the last three digits count, as the entry knows its own league: 7042 is 42 waves,
        // and 7101 is refused for its 101. Negative scores need their own test, because their
        // remainder is never above the limit.
        var waves = wish.Score % LeaguePrefix;
        if (wish.Score < 0 || waves > MostWaves) throw Refusal.Invalid($"A run has 0 to {MostWaves} waves.");
        var isKept = visit.Submit(waves);
        // Success tells that the player has an entry in a running round, not that the score rose:
        // a lower one also gives true, and the old one stays.
        return new TolvatInfiniteWavesScoreSubmitResp { Success = isKept, Data = Describe(visit, wish.GlobalLeaderboardNumScores) };
    });

    /// <summary>
    /// No round id is compared, so this collects whichever ended round the visit holds, the oldest
    /// first. If two are waiting, it takes two calls, and the first answer already describes the
    /// second round.
    /// </summary>
    TolvatInfiniteWavesEndResp End(string userId, TolvatInfiniteWavesEndReq wish) => _rounds.Visit(userId, visit =>
        new TolvatInfiniteWavesEndResp { Success = visit.Collect(), Data = Describe(visit, wish.GlobalLeaderboardNumScores) });

    TolvatInfiniteWavesDebugCreateRoundResp CreateRound(TolvatInfiniteWavesDebugCreateRoundReq wish) =>
        new() { EventId = _rounds.CreateTestRound(wish.StartInSeconds, wish.DurationSeconds) };

    TolvatInfiniteWavesDebugEndResp EndEarly(string userId, TolvatInfiniteWavesDebugEndReq wish)
    {
        // Ending comes first, because the visit below works with the calendar's changes as they
        // are when it begins.
        _rounds.EndEarly(wish.EventId);
        return new() { Data = _rounds.Visit(userId, visit => Describe(visit, null)) };
    }

    static TolvatInfiniteWavesEventData Describe(RoundVisit visit, LeaderboardNumScores? wanted)
    {
        wanted ??= new();
        var own = visit.Entry;
        // While the round runs, members without a wave are listed too, so a new player sees the
        // group. Once it is finished, only those with at least one wave remain.
        var group = visit.Group(leastScore: visit.Status == RoundStatus.Finished ? 1 : 0, (entry, place) => Row(entry, place).PlayerData!);
        var world = visit.World(WavesForTheWorld, Row);
        return new TolvatInfiniteWavesEventData
        {
            EventId = visit.RoundId,
            Timing = visit.Timing,
            Status = visit.Status switch
            {
                RoundStatus.Anticipation => TolvatInfiniteWavesStatus.ANTICIPATION,
                RoundStatus.NotJoined => TolvatInfiniteWavesStatus.NOT_JOINED,
                RoundStatus.Joined => TolvatInfiniteWavesStatus.JOINED,
                RoundStatus.Finished => TolvatInfiniteWavesStatus.FINISHED,
                _ => TolvatInfiniteWavesStatus.NO_EVENT,
            },
            PlayerData = new() { Score = own == null ? 0 : Points(own), LeagueId = own?.League ?? 0 },
            LocalLeaderboard = group?.Top() ?? [],
            GlobalLeaderboard = new()
            {
                Player = own == null ? new() { PlayerData = visit.Show(visit.UserId, 0, 0) } : Row(own, world.OwnPlace),
                TopPlayers = world.Top(wanted.MaxTopScores),
                AheadPlayers = world.Ahead(wanted.MaxAheadScores),
                BehindPlayers = world.Behind(wanted.MaxBehindScores),
            },
        };

        DecoratedPlayerData Row(EventEntry entry, int place) =>
            new() { LeagueId = entry.League, PlayerData = visit.Show(entry.UserId, Points(entry), place) };
    }

    /// <summary>
    /// Since waves stay below 1000, ordering by this number is the same as ordering by league and
    /// then by waves, which is how the store ranks. The highest is 19 * 1000 + 100 = 19100.
    /// </summary>
    static long Points(EventEntry entry) => entry.League * LeaguePrefix + entry.Score;
}
