/*
 * Turns each leaderboard operation into one HTTP call: a method builds an ApiCall from its request
 * and hands it to Send, which yields the typed answer. Reads put the ids into the path through
 * ParseForUrl and the rest into query values under literal names, so the JsonProperty names on
 * those request classes do not affect the URL. Creating and writing send the whole request as the
 * body.
 */
namespace BackendHttp;

public sealed partial class BackendHttpClient
{
    public Task<Leaderboard> DebugCreateLeaderboardAsync(CreateLeaderboard request) =>
        Send<Leaderboard>(ApiCall.Post("/v2/debug/leaderboard/create").WithBody(request));

    /// <summary>
    /// Takes the same request class as ListLeaderboardRecordsAsync and differs in path and answer
    /// type. The method is not async, so a null request throws at the call and not through the
    /// task.
    /// </summary>
    public Task<LeaderboardPlayerDataRecordList> ListLeaderboardPlayerDataRecordsAsync(ListLeaderboardRecordsRequest request) =>
        Send<LeaderboardPlayerDataRecordList>(ApiCall.Get($"/v2/leaderboard/player_data/{ParseForUrl(request.LeaderboardId)}")
            .Query("limit", request.Limit)
            .Query("offset", request.Offset)
            .Query("owner_ids", request.OwnerIds));

    public Task<LeaderboardPlayerDataRecordList> ListLeaderboardPlayerDataRecordsAroundOwnerAsync(
        ListLeaderboardRecordsAroundOwnerRequest request) =>
        Send<LeaderboardPlayerDataRecordList>(
            ApiCall.Get($"/v2/leaderboard/player_data/{ParseForUrl(request.LeaderboardId)}/owner/{ParseForUrl(request.OwnerId)}")
                .Query("limit", request.Limit));

    /// <summary>
    /// The leaderboard id goes in the body here, not in the path.
    /// </summary>
    public Task<LeaderboardRecord> WriteLeaderboardRecordAsync(WriteLeaderboardRecordRequest request) =>
        Send<LeaderboardRecord>(ApiCall.Post("/v2/leaderboard/record/write").WithBody(request));

    /// <summary>
    /// Sends only the leaderboard's id, so no owner can be chosen by the caller.
    /// </summary>
    public Task<Empty> DeleteLeaderboardRecordAsync(DeleteLeaderboardRecordRequest request) =>
        Send<Empty>(ApiCall.Delete($"/v2/leaderboard/{ParseForUrl(request.LeaderboardId)}"));

    public Task<LeaderboardRecordList> ListLeaderboardRecordsAsync(ListLeaderboardRecordsRequest request) =>
        Send<LeaderboardRecordList>(ApiCall.Get($"/v2/leaderboard/{ParseForUrl(request.LeaderboardId)}")
            .Query("limit", request.Limit)
            .Query("offset", request.Offset)
            .Query("owner_ids", request.OwnerIds));

    /// <summary>
    /// For an id of weekly the path is /v2/leaderboard/weekly/by_score, with both bounds always
    /// given as query values.
    /// </summary>
    public Task<LeaderboardRecordList> ListLeaderboardRecordsByScoreAsync(ListLeaderboardRecordsByScoreRequest request) =>
        Send<LeaderboardRecordList>(ApiCall.Get($"/v2/leaderboard/{ParseForUrl(request.LeaderboardId)}/by_score")
            .Query("min_score", request.MinScore)
            .Query("max_score", request.MaxScore)
            .Query("limit", request.Limit));

    public Task<LeaderboardRecordList> ListLeaderboardRecordsAroundOwnerAsync(ListLeaderboardRecordsAroundOwnerRequest request) =>
        Send<LeaderboardRecordList>(
            ApiCall.Get($"/v2/leaderboard/{ParseForUrl(request.LeaderboardId)}/owner/{ParseForUrl(request.OwnerId)}")
                .Query("limit", request.Limit));
}
