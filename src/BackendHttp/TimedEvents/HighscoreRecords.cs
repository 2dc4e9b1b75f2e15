/*
 * Holds the bodies of the highscore calls. Debug end, join, sync and end all answer with
 * TolvatHighscoreEventData, so one handler can take in the state from any of them. A join request
 * names no event; the event_id in its answer is what a later sync or end can send back. The data
 * carries a global and a group leaderboard of the same type, each with the player, the top and the
 * neighbours on both sides.
 */
using Newtonsoft.Json;

namespace BackendHttp;

/// <summary>
/// The fields are plain ints, so one left unset goes out as 0 by default and not as missing.
/// MatchmakingTime has no unit in its name, unlike DurationSeconds and StartInSeconds.
/// </summary>
public sealed class TolvatHighscoreDebugCreateRoundReq
{
    [JsonProperty("avg_bot_points_per_day")] public int AvgBotPointsPerDay { get; set; }
    [JsonProperty("duration_seconds")] public int DurationSeconds { get; set; }
    [JsonProperty("group_size")] public int GroupSize { get; set; }
    [JsonProperty("matchmaking_time")] public int MatchmakingTime { get; set; }
    [JsonProperty("start_in_seconds")] public int StartInSeconds { get; set; }
}

public sealed class TolvatHighscoreDebugCreateRoundResp
{
    [JsonProperty("event_id")] public string? EventId { get; set; }
}

public sealed class TolvatHighscoreDebugEndReq
{
    [JsonProperty("event_id")] public string? EventId { get; set; }
}

public sealed class TolvatHighscoreDebugEndResp
{
    [JsonProperty("data")] public TolvatHighscoreEventData? Data { get; set; }
}

public sealed class TolvatHighscoreEventData
{
    [JsonProperty("timing")] public TimingData? Timing { get; set; }
    [JsonProperty("global_leaderboard")] public TolvatHighscoreLeaderboardData? GlobalLeaderboard { get; set; }
    [JsonProperty("group_leaderboard")] public TolvatHighscoreLeaderboardData? GroupLeaderboard { get; set; }
    [JsonProperty("status")] public TolvatHighscoreStatus Status { get; set; }
    [JsonProperty("event_id")] public string? EventId { get; set; }
    [JsonProperty("seconds_until_autofill")] public int SecondsUntilAutofill { get; set; }
}

public sealed class TolvatHighscoreLeaderboardData
{
    [JsonProperty("player")] public PlayerData? Player { get; set; }
    [JsonProperty("top_players")] public List<PlayerData>? TopPlayers { get; set; }
    [JsonProperty("ahead_players")] public List<PlayerData>? AheadPlayers { get; set; }
    [JsonProperty("behind_players")] public List<PlayerData>? BehindPlayers { get; set; }
}

public sealed class TolvatHighscoreEndReq
{
    [JsonProperty("leaderboard_scores_config")] public TolvatHighscoreNumScores? LeaderboardScoresConfig { get; set; }
    [JsonProperty("event_id")] public string? EventId { get; set; }
}

/// <summary>
/// One set of limits goes with a request though the answer has two leaderboards, so the two cannot
/// be limited apart.
/// </summary>
public sealed class TolvatHighscoreNumScores
{
    [JsonProperty("max_top_scores")] public int MaxTopScores { get; set; }
    [JsonProperty("max_ahead_scores")] public int MaxAheadScores { get; set; }
    [JsonProperty("max_behind_scores")] public int MaxBehindScores { get; set; }
}

public sealed class TolvatHighscoreEndResp
{
    [JsonProperty("data")] public TolvatHighscoreEventData? Data { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
}

public sealed class TolvatHighscoreJoinReq
{
    [JsonProperty("leaderboard_scores_config")] public TolvatHighscoreNumScores? LeaderboardScoresConfig { get; set; }
}

public sealed class TolvatHighscoreJoinResp
{
    [JsonProperty("data")] public TolvatHighscoreEventData? Data { get; set; }
}

/// <summary>
/// Reports the score and fetches the state in one call. Score is not nullable, so a sync meant just
/// to refresh still has to set it, or 0 goes out by default.
/// </summary>
public sealed class TolvatHighscoreSyncReq
{
    [JsonProperty("leaderboard_scores_config")] public TolvatHighscoreNumScores? LeaderboardScoresConfig { get; set; }
    [JsonProperty("score")] public long Score { get; set; }
    [JsonProperty("event_id")] public string? EventId { get; set; }
}

public sealed class TolvatHighscoreSyncResp
{
    [JsonProperty("data")] public TolvatHighscoreEventData? Data { get; set; }
}

/// <summary>
/// NO_EVENT is 0, and so also what a missing status reads as. The members match
/// TolvatInfiniteWavesStatus one for one, but the types are separate and need a cast. Keep the
/// order, since it gives the numbers 0 to 5.
/// </summary>
public enum TolvatHighscoreStatus { NO_EVENT, ANTICIPATION, NOT_JOINED, MATCHMAKING, JOINED, FINISHED }
