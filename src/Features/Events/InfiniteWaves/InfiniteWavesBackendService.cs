/*
 * Talks to the backend about the wave event and turns its answers into the game's own event
 * context. Joining, syncing, submitting and ending each send one request through the base class's
 * Call, and Read translates the data that comes back. The debug calls create or end a round and
 * return no context.
 */
using BackendHttp;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using Brimvale.Common.Time;
using Brimvale.Features.Events.ServerEvents;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Events.InfiniteWaves;

public interface IInfiniteWavesBackendService : IServerEventBackend
{
    /// <summary>
    /// The result can be null, which differs from an empty context: Read gives an empty one when
    /// the server answered without event data.
    /// </summary>
    Task<BackendEventContext?> Join(InfiniteWavesLeague league);
    Task<BackendEventContext?> SubmitScore(long score);

    /// <param name="duration">In minutes; the round starts in one.</param>
    Task DebugCreateInfiniteWavesEvent(float duration);

    Task DebugEndInfiniteWavesEvent(string id);
}

public sealed class InfiniteWavesBackendService(IUserInfoService users, IDateTimeService clock, ILog log, BackendServer? server = null)
    : AServerEventBackend("infinite waves", clock, log, server), IInfiniteWavesBackendService
{
    /// <summary>
    /// One request part shared by all four player calls, so each answer brings a world list of at
    /// most 50 rows. Changing it here changes them all.
    /// </summary>
    readonly LeaderboardNumScores _wanted = new() { MaxTopScores = 50 };

    /// <summary>
    /// The league travels as its enum number, so renumbering InfiniteWavesLeague would change what
    /// the server is told.
    /// </summary>
    public Task<BackendEventContext?> Join(InfiniteWavesLeague league) => Call("join", async client =>
        Read((await client.TolvatInfiniteWavesJoinAsync(new() { GlobalLeaderboardNumScores = _wanted, LeagueId = (int)league })).Data));

    public Task<BackendEventContext?> Sync() => Call("sync", async client =>
        Read((await client.TolvatInfiniteWavesSyncAsync(new() { GlobalLeaderboardNumScores = _wanted })).Data));

    public Task<BackendEventContext?> SubmitScore(long score) => Call("submit", async client =>
        Read((await client.TolvatInfiniteWavesScoreSubmitAsync(new() { GlobalLeaderboardNumScores = _wanted, Score = score })).Data));

    // The server knows which round has ended for the caller.
    public Task<(bool IsCollected, BackendEventContext Context)?> End(string roundId) =>
        Call<(bool, BackendEventContext)?>("end", async client =>
        {
            // Success tells whether the prizes were collected and is passed on beside the context,
            // so a refusal still delivers the event's current state.
            var answer = await client.TolvatInfiniteWavesEndAsync(new() { GlobalLeaderboardNumScores = _wanted });
            return (answer.Success, Read(answer.Data));
        });

    /// <summary>
    /// The server takes whole seconds: a duration of 1.5 minutes is sent as 90.
    /// </summary>
    public Task DebugCreateInfiniteWavesEvent(float duration) =>
        Call("create", client => client.TolvatInfiniteWavesDebugCreateRoundAsync(new()
        {
            StartInSeconds = 60,
            DurationSeconds = (int)MathF.Round(duration * 60),
            LeagueGroupSize = 50,
            MatchmakingTime = 60,
            BotMinPoints = 10,
            BotMaxPoints = 40,
            BotCooldownSecs = 60,
        }));

    public Task DebugEndInfiniteWavesEvent(string id) =>
        Call("end", client => client.TolvatInfiniteWavesDebugEndAsync(new() { EventId = id }));

    BackendEventContext Read(TolvatInfiniteWavesEventData? data)
    {
        if (data == null) return new();

        // An announced round counts as inactive, just like none at all. A status that this build
        // doesn't know becomes NotSet instead of throwing.
        var status = data.Status switch
        {
            TolvatInfiniteWavesStatus.NO_EVENT or TolvatInfiniteWavesStatus.ANTICIPATION => LiveEventState.Inactive,
            TolvatInfiniteWavesStatus.NOT_JOINED => LiveEventState.ActiveNotJoined,
            TolvatInfiniteWavesStatus.MATCHMAKING => LiveEventState.ActiveMatchmaking,
            TolvatInfiniteWavesStatus.JOINED => LiveEventState.ActiveJoined,
            TolvatInfiniteWavesStatus.FINISHED => LiveEventState.FinishedUnclaimed,
            _ => LiveEventState.NotSet,
        };
        var context = CreateContext(data.EventId, status, data.Timing, data.SecondsUntilAutofill);
        // Rows without player data are dropped once, before the two lists below are built from the
        // rest. That keeps them in step: globalUsersLeagues[3] is the league of globalUsers[3].
        // Filtering either one separately would shift leagues onto the wrong players.
        var best = data.GlobalLeaderboard?.TopPlayers?.FindAll(row => row.PlayerData != null) ?? [];
        // Entries for which no user could be made come back as null, and OfType leaves them out.
        context.localUsers = [.. (data.LocalLeaderboard ?? []).Select(users.CreateRankedUserInfo).OfType<IRankedUserInfo>()];
        context.globalUsers = best.ConvertAll(row => users.CreateRankedUserInfo(row.PlayerData)!);
        context.globalUsersLeagues = best.ConvertAll(row => row.LeagueId);
        context.myGlobalUser = users.CreateRankedUserInfo(data.GlobalLeaderboard?.Player?.PlayerData);
        return context;
    }
}
