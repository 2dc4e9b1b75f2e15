/*
 * Sends the league's requests to the game server and hands the answers back through callbacks.
 * Each public call checks its arguments, builds a request and passes it to Call, which starts it
 * only if the server is online and routes the outcome. Bad arguments end in Refuse, which logs an
 * error; an offline server leads to the fail callback without a log entry; a failed request logs a
 * warning first. Season and leaderboard answers are wrapped together with the user service before
 * the caller gets them.
 */
using BackendHttp;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Players;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonBackendService(IUserInfoService users, ILog log, BackendServer? server = null) : IPantheonBackendService
{
    /// <summary>
    /// One instance serves both boards of a sync and the board of a season end, so a change here
    /// resizes all three.
    /// </summary>
    readonly LeaderboardNumScores _leaderboardNumScores = new() { MaxTopScores = 50 };

    // Opponents are looked for on the whole season's board. In a large league nobody near the player is among the first.
    readonly LeaderboardNumScores _withNeighbours = new() { MaxTopScores = 50, MaxAheadScores = 25, MaxBehindScores = 25 };

    /// <summary>
    /// The pattern is false for a null server as well as for an offline one, which is why Call may
    /// use server! after this test.
    /// </summary>
    public bool IsInitialized => server is { IsOnline: true };

    public void SyncSeason(int leagueId, long score, Action<IPantheonSeasonServerData>? successCallback, Action? failCallback)
    {
        // A score of 0 passes, since a player may have won nothing yet; a league id of 0 does not.
        if (leagueId <= 0 || score < 0)
        {
            Refuse("Pantheon Sync Season failed because leagueId <= 0 or score < 0", failCallback);
            return;
        }

        PantheonSyncReq request = new()
        {
            LeagueId = leagueId,
            Score = score,
            SeasonLeaderboardNumScores = _leaderboardNumScores,
            SeasonLeagueLeaderboardNumScores = _leaderboardNumScores,
        };
        Call("Failed to sync pantheon season ", client => client.PantheonSyncAsync(request),
            answer => successCallback?.Invoke(new PantheonSeasonServerData(answer.EventData, users)), failCallback);
    }

    public void GetSeasonLeaderboard(int seasonId, Action<IPantheonLeaderboardData>? successCallback, Action? failCallback)
    {
        if (seasonId <= 0)
        {
            Refuse("Pantheon Get Leaderboard failed because seasonId <= 0", failCallback);
            return;
        }

        PantheonGetSeasonLeaderboardReq request = new() { SeasonId = seasonId, SeasonLeaderboardNumScores = _withNeighbours };
        Call("Failed to get pantheon season leaderboard", client => client.PantheonGetSeasonLeaderboardAsync(request),
            answer => successCallback?.Invoke(new PantheonLeaderboardData(answer.SeasonLeaderboardData, users)), failCallback);
    }

    public void EndSeason(int newLeagueId, long score, Action<IPantheonSeasonServerData>? successCallback, Action? failCallback)
    {
        if (newLeagueId <= 0 || score < 0)
        {
            Refuse("Pantheon End Season failed because newLeagueId <= 0 or score < 0", failCallback);
            return;
        }

        PantheonEndSeasonReq request = new()
        {
            NewLeagueId = newLeagueId,
            Score = score,
            SeasonLeaderboardNumScores = _leaderboardNumScores,
        };
        Call("Failed to end pantheon season ", client => client.PantheonEndSeasonAsync(request),
            answer => successCallback?.Invoke(new PantheonSeasonServerData(answer.EventData, users)), failCallback);
    }

    // Only a server for development has this call.
    public void DebugSetSeasonConfig(
        long seasonStartUnix, int seasonLengthDays, Action? successCallback = null, Action? failCallback = null)
    {
        if (seasonStartUnix <= 0 || seasonLengthDays < 1)
        {
            Refuse("Pantheon Set Season Config failed because seasonStartUnix <= 0 or seasonLenghtDays < 1", failCallback);
            return;
        }

        PantheonDebugSetConfigReq request = new() { FirstSeasonStartUnix = seasonStartUnix, SeasonLengthDays = seasonLengthDays };
        // Nothing in the answer is used, so success is only logged and signalled.
        Call("Failed to update pantheon season remote config ", client => client.PantheonDebugSetConfigAsync(request), _ =>
        {
            log.Info("Season config updated with Success");
            successCallback?.Invoke();
        }, failCallback);
    }

    void Refuse(string reason, Action? failCallback)
    {
        log.Error(reason);
        failCallback?.Invoke();
    }

    /// <summary>
    /// The request is started by a delegate, so nothing is sent while the server is offline. In
    /// that case onFailure runs before Call returns, so callers must be ready for their callback to
    /// run inside their own call.
    /// </summary>
    void Call<T>(string failed, Func<BackendHttpClient, Task<T>> call, Action<T> onSuccess, Action? onFailure)
    {
        if (IsInitialized) call(server!.Client!).Then(onSuccess, Fail, Fail);
        else onFailure?.Invoke();

        // Then gets this for both of its failure arguments, so either way the failure is logged
        // before the caller hears of it.
        void Fail(Exception failure)
        {
            log.Warning(failed + failure.Message);
            onFailure?.Invoke();
        }
    }
}
