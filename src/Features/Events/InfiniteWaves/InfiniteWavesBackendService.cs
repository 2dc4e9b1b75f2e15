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
    Task<BackendEventContext?> Join(InfiniteWavesLeague league);
    Task<BackendEventContext?> SubmitScore(long score);

    /// <param name="duration">In minutes; the round starts in one.</param>
    Task DebugCreateInfiniteWavesEvent(float duration);

    Task DebugEndInfiniteWavesEvent(string id);
}

public sealed class InfiniteWavesBackendService(IUserInfoService users, IDateTimeService clock, ILog log, BackendServer? server = null)
    : IInfiniteWavesBackendService
{
    readonly LeaderboardNumScores _wanted = new() { MaxTopScores = 50 };

    public bool IsReachable => server is { IsOnline: true };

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
            var answer = await client.TolvatInfiniteWavesEndAsync(new() { GlobalLeaderboardNumScores = _wanted });
            return (answer.Success, Read(answer.Data));
        });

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

    async Task<T?> Call<T>(string what, Func<BackendHttpClient, Task<T>> call)
    {
        try
        {
            return server?.Client is { } client ? await call(client) : default;
        }
        catch (Exception failure)
        {
            log.Warning($"Failed to {what} infinite waves event: {failure.Message}");
            return default;
        }
    }

    BackendEventContext Read(TolvatInfiniteWavesEventData? data)
    {
        var now = clock.ServerNow;
        if (data == null) return new();
        if (data.Timing is not { } timing)
            return new() { status = LiveEventState.Inactive, startDate = now, endDate = now, matchMakingDate = now, lastSyncDate = now };

        var best = data.GlobalLeaderboard?.TopPlayers?.FindAll(row => row.PlayerData != null) ?? [];
        return new()
        {
            eventID = data.EventId ?? "",
            status = data.Status switch
            {
                TolvatInfiniteWavesStatus.NO_EVENT or TolvatInfiniteWavesStatus.ANTICIPATION => LiveEventState.Inactive,
                TolvatInfiniteWavesStatus.NOT_JOINED => LiveEventState.ActiveNotJoined,
                TolvatInfiniteWavesStatus.MATCHMAKING => LiveEventState.ActiveMatchmaking,
                TolvatInfiniteWavesStatus.JOINED => LiveEventState.ActiveJoined,
                TolvatInfiniteWavesStatus.FINISHED => LiveEventState.FinishedUnclaimed,
                _ => LiveEventState.NotSet,
            },
            startDate = now.AddSeconds(-timing.StartDeltaSeconds),
            endDate = now.AddSeconds(-timing.EndDeltaSeconds),
            matchMakingDate = now.AddSeconds(data.SecondsUntilAutofill - timing.StartDeltaSeconds),
            lastSyncDate = now,
            localUsers = [.. (data.LocalLeaderboard ?? []).Select(users.CreateRankedUserInfo).OfType<IRankedUserInfo>()],
            globalUsers = best.ConvertAll(row => users.CreateRankedUserInfo(row.PlayerData)!),
            globalUsersLeagues = best.ConvertAll(row => row.LeagueId),
            myGlobalUser = users.CreateRankedUserInfo(data.GlobalLeaderboard?.Player?.PlayerData),
        };
    }
}
