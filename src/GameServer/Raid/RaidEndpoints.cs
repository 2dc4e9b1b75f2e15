/*
 * Maps the raid's calls to their handlers. A player's call goes through Visit, which sets up a
 * RaidVisit and a RaidView on one transaction: the handler lets the visit change what it must, and
 * then has the view tell the outcome, in that order. Testers' calls pass through ForTesters, which
 * refuses them unless the settings allow such calls.
 */
namespace Brimvale.GameServer;

/// <summary>Each guild wears down a boss of its own. Player and guild come from the token, never from the body.</summary>
sealed class RaidEndpoints(IGameStore store, Calendar calendar, Guilds guilds, GameServerSettings settings)
{
    const string Route = "POST /v2/boss_raid/";

    readonly RaidRounds _rounds = new(settings);

    public void Map(Api api)
    {
        api.ForVisitors(Route + "sync", request => Visit(request, (_, view) => new BossRaidSyncResp
        {
            Success = true,
            EventData = view.Show(request.Body<BossRaidSyncReq>().LeaderboardNumScores),
        }));
        // GoBack has to run before Show, since it moves the visit to the last round. If it answers
        // false, the call still succeeds but carries no event.
        api.ForVisitors(Route + "sync_previous", request => Visit(request, (visit, view) => new BossRaidSyncPreviousResp
        {
            Success = true,
            EventData = visit.GoBack() ? view.Show(request.Body<BossRaidSyncPreviousReq>().LeaderboardNumScores) : null,
        }));
        // An initializer runs from top to bottom, so TakeSpare comes before Show and the answer
        // counts the new tickets. Swapped, it would give those from before.
        api.ForVisitors(Route + "purchase_ticket", request => Visit(request, (visit, view) => new BossRaidPurchaseTicketResp
        {
            Success = visit.TakeSpare(),
            EventData = view.Show(request.Body<BossRaidPurchaseTicketReq>().LeaderboardNumScores),
        }));
        api.ForVisitors(Route + "end", request => Visit(request, (visit, view) =>
        {
            // Closing makes the visit look for its round again, so Show no longer tells of the one
            // just closed.
            visit.Close();
            return new BossRaidEndResp { Success = true, EventData = view.Show(request.Body<BossRaidEndReq>().LeaderboardNumScores) };
        }));
        api.ForVisitors(Route + "fight_completed", request => Visit(request, (visit, view) =>
        {
            var fight = request.Body<BossRaidFightCompletedReq>();
            var status = visit.Fight(fight);
            return new BossRaidFightCompletedResp
            {
                Status = status,
                Success = status == FightCompletedStatus.SUCCESS,
                EventData = view.Show(fight.LeaderboardNumScores),
            };
        }));

        // These change the round for everybody.
        ForTesters(api, "create_round", request => store.Transact(data => new BossRaidDebugCreateRoundResp
        {
            RoundId = _rounds.Create(data, request.Body<BossRaidDebugCreateRoundReq>(), calendar.Now),
        }));
        ForTesters(api, "end_round", request => store.Transact(data =>
        {
            _rounds.End(data, request.Body<BossRaidDebugEndRoundReq>().RoundId, calendar.Now);
            return new BossRaidDebugEndRoundResp();
        }));
        ForTesters(api, "reset_purchases", request => Visit(request, (visit, _) =>
        {
            visit.ForgetSpares();
            return new BossRaidDebugResetPurchasesResp();
        }));
    }

    /// <summary>
    /// The setting is asked at each call, not when the route is mapped.
    /// </summary>
    void ForTesters(Api api, string name, Func<ApiRequest, object> handler) => api.ForPlayers(
        $"{Route}debug/{name}",
        request => settings.AllowsDebugCalls ? handler(request) : throw Refusal.Forbidden("This server takes no test calls."));

    T Visit<T>(ApiRequest request, Func<RaidVisit, RaidView, T> work)
    {
        // Both clocks are read once, so that one call has one time. With the calendar a day ahead,
        // now - clock is 86,400, which the view takes off the round's dates.
        var (now, clock) = (calendar.Now, settings.Time.Seconds());
        return guilds.TakeTurn(request.UserId, data =>
        {
            data.ActiveAccount(request.UserId, clock);
            var visit = new RaidVisit(data, _rounds, request.UserId, now);
            return work(visit, new RaidView(data, visit, guilds.Tables.Limits.Constants.MaxMembers, now - clock));
        });
    }
}
