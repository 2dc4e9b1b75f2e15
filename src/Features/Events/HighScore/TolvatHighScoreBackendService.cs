/*
 * Carries the contest's requests to the game server and turns the answers into BackendEventContext
 * objects. Join, sync and end ask for the same size of boards and pass their answers through Read,
 * which converts the status and both leaderboards. Each request runs inside the base class's Call
 * under a short name, and callers must allow for a null result. The two debug requests bring no
 * context back.
 */
using BackendHttp;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using Brimvale.Common.Time;
using Brimvale.Features.Events.ServerEvents;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Events.HighScore;

public interface ITolvatHighScoreBackendService : IServerEventBackend
{
    Task<BackendEventContext?> TolvatHighscoreJoin();

    /// <summary>The server keeps the score only if that round is the running one.</summary>
    Task<BackendEventContext?> TolvatHighscoreSync(string? eventID, long score);

    Task DebugHighscoreEnd(string id);

    /// <param name="duration">In minutes; the round starts in one.</param>
    Task DebugCreateHighscoreEvent(float duration);
}

public sealed class TolvatHighScoreBackendService(IUserInfoService users, IDateTimeService clock, ILog log, BackendServer? server = null)
    : AServerEventBackend("highscore", clock, log, server), ITolvatHighScoreBackendService
{
    /// <summary>
    /// Sent with each request that brings boards back; 50 matches the length at which the service
    /// stops its own copies from growing.
    /// </summary>
    readonly TolvatHighscoreNumScores _wanted = new() { MaxTopScores = 50 };

    public Task<BackendEventContext?> TolvatHighscoreJoin() => Call("join", async client =>
        Read((await client.TolvatHighscoreJoinAsync(new() { LeaderboardScoresConfig = _wanted })).Data));

    /// <summary>
    /// Only fetches: no round is named, so the server does not take the 0 for a record.
    /// </summary>
    public Task<BackendEventContext?> Sync() => TolvatHighscoreSync(eventID: null, score: 0);

    public Task<BackendEventContext?> TolvatHighscoreSync(string? eventID, long score) => Call("sync", async client =>
        Read((await client.TolvatHighscoreSyncAsync(new() { LeaderboardScoresConfig = _wanted, EventId = eventID, Score = score })).Data));

    public Task<(bool IsCollected, BackendEventContext Context)?> End(string roundId) =>
        Call<(bool, BackendEventContext)?>("end", async client =>
        {
            var answer = await client.TolvatHighscoreEndAsync(new() { LeaderboardScoresConfig = _wanted, EventId = roundId });
            return (answer.Success, Read(answer.Data));
        });

    public Task DebugHighscoreEnd(string id) => Call("end", client => client.TolvatHighscoreDebugEndAsync(new() { EventId = id }));

    /// <summary>
    /// The duration is sent in whole seconds, so 1.5 minutes becomes 90.
    /// </summary>
    public Task DebugCreateHighscoreEvent(float duration) => Call("create", client => client.TolvatHighscoreDebugCreateRoundAsync(new()
    {
        AvgBotPointsPerDay = 2000,
        DurationSeconds = (int)MathF.Round(duration * 60),
        GroupSize = 50,
        MatchmakingTime = 60,
        StartInSeconds = 60,
    }));

    /// <summary>
    /// Two server states fold into Inactive, and a status that is not listed becomes NotSet rather
    /// than an exception.
    /// </summary>
    static LiveEventState ConvertToLiveEventState(TolvatHighscoreStatus status) => status switch
    {
        TolvatHighscoreStatus.NO_EVENT or TolvatHighscoreStatus.ANTICIPATION => LiveEventState.Inactive,
        TolvatHighscoreStatus.NOT_JOINED => LiveEventState.ActiveNotJoined,
        TolvatHighscoreStatus.MATCHMAKING => LiveEventState.ActiveMatchmaking,
        TolvatHighscoreStatus.JOINED => LiveEventState.ActiveJoined,
        TolvatHighscoreStatus.FINISHED => LiveEventState.FinishedUnclaimed,
        _ => LiveEventState.NotSet,
    };

    BackendEventContext Read(TolvatHighscoreEventData? data)
    {
        // An answer without data still gives a context, though a blank one, so this method does
        // not return null.
        if (data == null) return new();

        var context = CreateContext(data.EventId, ConvertToLiveEventState(data.Status), data.Timing, data.SecondsUntilAutofill);
        context.localUsers = PlayerListToUserList(data.GroupLeaderboard?.TopPlayers);
        context.globalUsers = PlayerListToUserList(data.GlobalLeaderboard?.TopPlayers);
        // Null when the player is not among the top scores that were sent.
        context.myGlobalUser = context.globalUsers.Find(user => user.GetUserInfo().IsLocalPlayer);
        return context;
    }

    /// <summary>
    /// A missing list becomes an empty one, and OfType drops players for whom CreateRankedUserInfo
    /// gave null. The server's order is kept.
    /// </summary>
    List<IRankedUserInfo> PlayerListToUserList(List<PlayerData>? players) =>
        [.. (players ?? []).Select(users.CreateRankedUserInfo).OfType<IRankedUserInfo>()];
}
