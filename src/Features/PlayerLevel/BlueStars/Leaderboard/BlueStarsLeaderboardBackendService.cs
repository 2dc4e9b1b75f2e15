/*
 * Writes scores to the global star leaderboard and looks up players by score. Both requests run
 * through Call, which handles the offline case, logs failures and reports back through the
 * callbacks.
 */
using BackendHttp;
using Brimvale.Common.PlayerLevel;
using Zarnok.Backend.Server;

namespace Brimvale.Features.BlueStars;

public sealed class BlueStarsLeaderboardBackendService(BackendServer server, ILog log) : IBlueStarsLeaderboardBackendService
{
    const string LEADERBOARD_ID = "blue_stars_global";

    public void SubmitScore(long score, Action successCallback, Action failCallback) => Call(
        "Failed to submit blue stars leaderboard score",
        client => client.WriteLeaderboardRecordAsync(new() { LeaderboardId = LEADERBOARD_ID, Score = score }),
        _ => successCallback(), failCallback);

    public void GetPlayersByScoreRange(long minScore, long maxScore, int limit,
        Action<IReadOnlyList<BlueStarsLeaderboardRecordData>> successCallback, Action failCallback) => Call(
        "Failed to fetch blue stars players by score",
        client => client.ListLeaderboardRecordsByScoreAsync(
            new() { LeaderboardId = LEADERBOARD_ID, MinScore = minScore, MaxScore = maxScore, Limit = limit }),
        answer => successCallback(Owned(answer?.Records ?? [])), failCallback);

    /// <summary>
    /// Records without an owner are dropped, so a caller may get fewer than its limit. A null
    /// answer arrives here as an empty list and still counts as success.
    /// </summary>
    static List<BlueStarsLeaderboardRecordData> Owned(List<LeaderboardRecord> records) => records
        .FindAll(record => !string.IsNullOrEmpty(record?.OwnerId))
        .ConvertAll(record => new BlueStarsLeaderboardRecordData(record.OwnerId!, record.Score));

    void Call<T>(string failed, Func<BackendHttpClient, Task<T>> call, Action<T> onSuccess, Action onFailure)
    {
        // Offline, the failure callback runs before Call returns and nothing is logged. Callers
        // must have their state ready before they call.
        if (server.IsOnline) call(server.Client!).Then(onSuccess, Fail, Fail);
        else onFailure();

        // Either failure path of the request ends here: the caller's text and the exception's
        // message are logged, then the caller is told.
        void Fail(Exception failure)
        {
            log.Warning($"[{nameof(BlueStarsLeaderboardBackendService)}] {failed}. {failure.Message}");
            onFailure();
        }
    }
}
