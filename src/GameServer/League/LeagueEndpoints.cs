/*
 * Answers the games' calls about league seasons: a request is checked first, then served within
 * one store transaction. Sync carries a player from season to season. While their last earlier
 * entry is unclosed, it answers that the season is finished and notes what the game sent; a later
 * sync with another league or score closes that entry and enters the running season. EndSeason
 * does both at once. Describe builds the event data, and has Board fill one ranking of all leagues
 * and one of the player's own.
 */
namespace Brimvale.GameServer;

/// <summary>
/// The league's calendar and rankings. The games rate their own matches and pay their own rewards, so a score is taken on trust.
/// </summary>
sealed class LeagueEndpoints(IGameStore store, LeagueCalendar calendar, GameServerSettings settings)
{
    const string Route = "POST /v2/pantheon/";
    const int Leagues = 19, HighestScore = 1_000_000, KeptSeasons = 6;

    public void Map(Api api)
    {
        api.ForVisitors(Route + "sync", request => Sync(request.UserId, request.Body<PantheonSyncReq>()));
        api.ForVisitors(Route + "end_season", request => EndSeason(request.UserId, request.Body<PantheonEndSeasonReq>()));
        api.ForVisitors(Route + "get_season_leaderboard", request =>
            GetLeaderboard(request.UserId, request.Body<PantheonGetSeasonLeaderboardReq>()));
        if (!settings.AllowsDebugCalls) return;

        api.ForPlayers(Route + "debug/set_config", request => SetSeasons(request.Body<PantheonDebugSetConfigReq>()));
    }

    PantheonSyncResp Sync(string userId, PantheonSyncReq wish)
    {
        var (place, all, league) = (Valid(wish.LeagueId, wish.Score), Valid(wish.SeasonLeaderboardNumScores),
            Valid(wish.SeasonLeagueLeaderboardNumScores));
        return store.Transact(data =>
        {
            var season = calendar.SeasonAt(data, calendar.Now);
            if (FindUnclosed(data, season, userId) is not { } last)
                return new PantheonSyncResp { EventData = Describe(data, season, Put(data, season, userId, place), all, league) };

            // The game learns of the season's end from this answer, and reads its final place in it. The answer may be lost, so it is given
            // again until the game has moved on.
            if (last.Closing.League != 0 && last.Closing != place)
            {
                data.PutLeagueEntry(last with { IsClosed = true });
                return new PantheonSyncResp { EventData = Describe(data, season, Put(data, season, userId, place), all, league) };
            }

            // Say season 3 ended for the player in league 5 with 120 points. The first sync in
            // season 4 sends (5, 120), which is noted here, and the same values sent again lead
            // here again. Then (6, 0) differs, so season 3 is closed and season 4 entered. Only
            // Closing changes, so the ended season's ranking stays as it was.
            data.PutLeagueEntry(last with { Closing = place });
            // The id and times are those of the running season, while the player's data and both
            // boards come from the ended one.
            return new PantheonSyncResp { EventData = Describe(data, season with { State = State.FINISHED }, last, all, league) };
        });
    }

    PantheonEndSeasonResp EndSeason(string userId, PantheonEndSeasonReq wish)
    {
        var (place, wanted) = (Valid(wish.NewLeagueId, wish.Score), Valid(wish.SeasonLeaderboardNumScores));
        return store.Transact(data =>
        {
            var season = calendar.SeasonAt(data, calendar.Now);
            // Closing is not looked at, so no sync need come before. If the call is repeated, the
            // player is already in the running season and nothing is left to close.
            if (FindUnclosed(data, season, userId) is { } last) data.PutLeagueEntry(last with { IsClosed = true });
            return new PantheonEndSeasonResp { EventData = Describe(data, season, Put(data, season, userId, place), wanted, wanted) };
        });
    }

    PantheonGetSeasonLeaderboardResp GetLeaderboard(string userId, PantheonGetSeasonLeaderboardReq wish)
    {
        if (wish.SeasonId < 1) throw Refusal.Invalid("The first season is 1.");
        var wanted = Valid(wish.SeasonLeaderboardNumScores);
        return store.Transact(data => new PantheonGetSeasonLeaderboardResp
        {
            SeasonLeaderboardData = Board(data, wish.SeasonId, 0, data.FindLeagueEntry(wish.SeasonId, data.Account(userId).Id), wanted),
        });
    }

    PantheonDebugSetConfigResp SetSeasons(PantheonDebugSetConfigReq wish)
    {
        // At least one day, since SeasonAt divides by the season's length.
        if (wish.FirstSeasonStartUnix is <= 0 or > uint.MaxValue || wish.SeasonLengthDays is < 1 or > LeagueCalendar.LongestSeasonInDays)
            throw Refusal.Invalid($"The first season begins before 2106, and each lasts 1 to {LeagueCalendar.LongestSeasonInDays} days.");
        return store.Transact(data =>
        {
            LeagueCalendar.Set(data, wish.FirstSeasonStartUnix, wish.SeasonLengthDays);
            return new PantheonDebugSetConfigResp();
        });
    }

    /// <summary>
    /// League 0 must stay refused: in Closing it means that nothing was noted yet, and in
    /// LeagueRanking it means all leagues.
    /// </summary>
    static (int League, long Score) Valid(int league, long score) => league is >= 1 and <= Leagues && score is >= 0 and <= HighestScore
        ? (league, score)
        : throw Refusal.Invalid($"The leagues are 1 to {Leagues}, and a score is 0 to {HighestScore}.");

    /// <summary>
    /// Negative counts must end here, since Board only cuts from above: Math.Min(-1, 25) would pass
    /// on -1.
    /// </summary>
    static LeaderboardNumScores Valid(LeaderboardNumScores? wanted) =>
        wanted is null or { MaxTopScores: >= 0, MaxAheadScores: >= 0, MaxBehindScores: >= 0 }
            ? wanted ?? new()
            : throw Refusal.Invalid("A count is 0 or more.");

    /// <summary>The player's entry of an earlier season whose end their game has not closed, unless they are in the running one.</summary>
    static LeagueEntry? FindUnclosed(IStoreTransaction data, LeagueSeason season, string userId) =>
        data.FindLeagueEntry(season.Id, data.Account(userId).Id) == null
        && data.FindLeagueEntryBefore(season.Id, userId) is { IsClosed: false } last
            ? last
            : null;

    LeagueEntry Put(IStoreTransaction data, LeagueSeason season, string userId, (int League, long Score) place)
    {
        var entry = data.FindLeagueEntry(season.Id, userId);
        if (entry == null) data.DeleteOldestSeason(season.Id, KeptSeasons);
        // An entry left in a later season would count as the player's own once that season runs,
        // and FindUnclosed would then pass over the one before it.
        data.DeleteLaterSeasons(season.Id, userId);
        // Equal scores rank by time, the earlier first. Sending 120 points again keeps the old
        // time and so the place among equals; a first entry or any other score, even a lower one,
        // takes the present time.
        var scoredAt = entry?.Score == place.Score ? entry.ScoredAt : calendar.Now;
        entry = new(season.Id, userId) { League = place.League, Score = place.Score, ScoredAt = scoredAt };
        data.PutLeagueEntry(entry);
        return entry;
    }

    /// <summary>The season with the boards of the player's entry, which may be that of an earlier one.</summary>
    static PantheonEventData Describe(
        IStoreTransaction data, LeagueSeason season, LeagueEntry own, LeaderboardNumScores all, LeaderboardNumScores league) => new()
        {
            State = season.State,
            CurrentSeasonId = season.Id,
            TimingData = new()
            {
                StartDeltaSeconds = season.Start,
                EndDeltaSeconds = season.End,
            },
            PlayerData = new() { SeasonId = own.Season, LeagueId = own.League, Score = own.Score },
            SeasonLeaderboardData = Board(data, own.Season, 0, own, all),
            SeasonLeagueLeaderboardData = Board(data, own.Season, own.League, own, league),
        };

    static LeaderboardData Board(IStoreTransaction data, int season, int league, LeagueEntry? own, LeaderboardNumScores wanted)
    {
        const int MostTop = 100, MostNeighbours = 25;
        var ranking = data.LeagueRanking(season, league);
        // An entry with 0 points is not in the ranking, so everybody there comes before it: with
        // 40 ranked players its place is 41, and nobody is looked for behind it.
        var place = own == null ? 0 : ranking.CountBefore(own) + 1;
        // The ranks of these rows are counted back from the player's: at place 10 with three rows
        // they begin at 7. The rows found are subtracted, not the number wished for, since near
        // the top there are fewer.
        var ahead = own == null ? [] : ranking.Before(own, Math.Min(wanted.MaxAheadScores, MostNeighbours));
        return new()
        {
            Player = own == null ? null : data.ShowRanked(own.UserId, own.Score, place),
            TopPlayers = Rows(1, ranking.From(1, Math.Min(wanted.MaxTopScores, MostTop))),
            AheadPlayers = Rows(place - ahead.Count, ahead),
            BehindPlayers = Rows(
                place + 1, own is not { Score: > 0 } ? [] : ranking.After(own, Math.Min(wanted.MaxBehindScores, MostNeighbours))),
        };

        List<PlayerData> Rows(int first, List<LeagueEntry> entries) =>
            [.. entries.Select((entry, row) => data.ShowRanked(entry.UserId, entry.Score, first + row))];
    }
}
