/*
 * Holds the requests and answers of the leaderboard calls in BackendHttpClient. The create and
 * write requests travel as a body, while the list and delete requests are only read field by field
 * to build a URL. Answers come in two parallel forms, one with bare scores and one with
 * PlayerData.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class CreateLeaderboard
{
    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("operator")] public string? Operator { get; set; }
    [JsonProperty("title")] public string? Title { get; set; }
}

public sealed class Leaderboard
{
    [JsonProperty("id")] public string? Id { get; set; }
    /// <summary>
    /// An enum here but text in CreateLeaderboard. Json.NET reads an enum from its name or its
    /// number, so either form in the answer fits.
    /// </summary>
    [JsonProperty("operator")] public Operator Operator { get; set; }
    [JsonProperty("title")] public string? Title { get; set; }
}

/// <summary>
/// Limit and Offset page through the list: 20 and 40 skip two pages of 20. Neither can be null, so
/// an unset Limit is passed on as 0.
/// </summary>
public sealed class ListLeaderboardRecordsRequest
{
    [JsonProperty("owner_ids")] public List<string>? OwnerIds { get; set; }
    [JsonProperty("leaderboard_id")] public string? LeaderboardId { get; set; }
    [JsonProperty("limit")] public int Limit { get; set; }
    [JsonProperty("offset")] public int Offset { get; set; }
}

/// <summary>
/// Two lists: Records for the page and OwnerRecords for the owners asked for in owner_ids. An owner
/// can be in both, so do not simply join them.
/// </summary>
public sealed class LeaderboardPlayerDataRecordList
{
    [JsonProperty("records")] public List<LeaderboardPlayerDataRecord>? Records { get; set; }
    [JsonProperty("owner_records")] public List<LeaderboardPlayerDataRecord>? OwnerRecords { get; set; }
    [JsonProperty("total")] public int Total { get; set; }
}

public sealed class LeaderboardPlayerDataRecord
{
    [JsonProperty("player_data")] public PlayerData? PlayerData { get; set; }
    [JsonProperty("leaderboard_id")] public string? LeaderboardId { get; set; }
}

public sealed class ListLeaderboardRecordsAroundOwnerRequest
{
    [JsonProperty("leaderboard_id")] public string? LeaderboardId { get; set; }
    /// <summary>
    /// Nullable, unlike the limit in the other list requests, so unset can be told from 0.
    /// </summary>
    [JsonProperty("limit")] public int? Limit { get; set; }
    [JsonProperty("owner_id")] public string? OwnerId { get; set; }
}

/// <summary>
/// Names no owner, although the LeaderboardRecord that comes back has one.
/// </summary>
public sealed class WriteLeaderboardRecordRequest
{
    [JsonProperty("leaderboard_id")] public string? LeaderboardId { get; set; }
    [JsonProperty("score")] public long Score { get; set; }
}

public sealed class LeaderboardRecord
{
    [JsonProperty("leaderboard_id")] public string? LeaderboardId { get; set; }
    [JsonProperty("owner_id")] public string? OwnerId { get; set; }
    [JsonProperty("score")] public long Score { get; set; }
    [JsonProperty("rank")] public int Rank { get; set; }
}

public sealed class DeleteLeaderboardRecordRequest
{
    [JsonProperty("leaderboard_id")] public string? LeaderboardId { get; set; }
}

public sealed class LeaderboardRecordList
{
    [JsonProperty("records")] public List<LeaderboardRecord>? Records { get; set; }
    [JsonProperty("owner_records")] public List<LeaderboardRecord>? OwnerRecords { get; set; }
    [JsonProperty("total")] public int Total { get; set; }
}

/// <summary>
/// Has bounds and a limit but no offset, so further results are reached by moving a bound and not
/// by skipping.
/// </summary>
public sealed class ListLeaderboardRecordsByScoreRequest
{
    [JsonProperty("leaderboard_id")] public string? LeaderboardId { get; set; }
    [JsonProperty("min_score")] public long MinScore { get; set; }
    [JsonProperty("max_score")] public long MaxScore { get; set; }
    [JsonProperty("limit")] public int Limit { get; set; }
}

/// <summary>
/// Tells how a new score meets the old one. With 100 stored and 30 written, BEST can keep 100, SET
/// gives 30, INCREMENT 130 and DECREMENT 70.
/// </summary>
public enum Operator
{
    NO_OVERRIDE,
    BEST,
    SET,
    INCREMENT,
    DECREMENT,
}
