/*
 * Holds the bodies of the infinite waves calls. Join, score submit, sync, end and debug end all
 * answer with TolvatInfiniteWavesEventData; end and score submit add a success flag. A join
 * request states a league_id, and the answers have one in the player's own data and beside each
 * player of the global leaderboard. Outside debugging, requests name no event and carry limits for
 * the global leaderboard.
 */
using Newtonsoft.Json;

namespace BackendHttp;

/// <summary>
/// BotMinPoints and BotMaxPoints form a range but are declared apart; JSON goes by name, so their
/// order here does not matter.
/// </summary>
public sealed class TolvatInfiniteWavesDebugCreateRoundReq
{
    [JsonProperty("start_in_seconds")] public int StartInSeconds { get; set; }
    [JsonProperty("duration_seconds")] public int DurationSeconds { get; set; }
    [JsonProperty("bot_max_points")] public int BotMaxPoints { get; set; }
    [JsonProperty("league_group_size")] public int LeagueGroupSize { get; set; }
    [JsonProperty("matchmaking_time")] public int MatchmakingTime { get; set; }
    [JsonProperty("bot_cooldown_secs")] public int BotCooldownSecs { get; set; }
    [JsonProperty("bot_min_points")] public int BotMinPoints { get; set; }
}

public sealed class TolvatInfiniteWavesDebugCreateRoundResp
{
    [JsonProperty("event_id")] public string? EventId { get; set; }
}

public sealed class TolvatInfiniteWavesDebugEndReq
{
    [JsonProperty("event_id")] public string? EventId { get; set; }
}

public sealed class TolvatInfiniteWavesDebugEndResp
{
    [JsonProperty("data")] public TolvatInfiniteWavesEventData? Data { get; set; }
}

public sealed class TolvatInfiniteWavesEventData
{
    [JsonProperty("timing")] public TimingData? Timing { get; set; }
    [JsonProperty("global_leaderboard")] public TolvatInfiniteWavesLeaderboardData? GlobalLeaderboard { get; set; }
    /// <summary>
    /// Shares its name with the PlayerData type but is of another type, with the player's own score
    /// and league. List&lt;PlayerData&gt; below still means the shared type, as C# looks just for
    /// types in that place.
    /// </summary>
    [JsonProperty("player_data")] public TolvatInfiniteWavesPlayerData? PlayerData { get; set; }
    /// <summary>
    /// A bare list, with no league beside its players and no limits in the requests, unlike
    /// GlobalLeaderboard.
    /// </summary>
    [JsonProperty("local_leaderboard")] public List<PlayerData>? LocalLeaderboard { get; set; }
    [JsonProperty("status")] public TolvatInfiniteWavesStatus Status { get; set; }
    [JsonProperty("event_id")] public string? EventId { get; set; }
    [JsonProperty("seconds_until_autofill")] public int SecondsUntilAutofill { get; set; }
}

public sealed class TolvatInfiniteWavesLeaderboardData
{
    [JsonProperty("player")] public DecoratedPlayerData? Player { get; set; }
    [JsonProperty("top_players")] public List<DecoratedPlayerData>? TopPlayers { get; set; }
    [JsonProperty("ahead_players")] public List<DecoratedPlayerData>? AheadPlayers { get; set; }
    [JsonProperty("behind_players")] public List<DecoratedPlayerData>? BehindPlayers { get; set; }
}

public sealed class TolvatInfiniteWavesPlayerData
{
    [JsonProperty("score")] public long Score { get; set; }
    [JsonProperty("league_id")] public int LeagueId { get; set; }
}

/// <summary>
/// Wraps PlayerData rather than extending it, so the JSON nests:
/// {"player_data":{...},"league_id":3}. The inner object may be null while the league still has a
/// number.
/// </summary>
public sealed class DecoratedPlayerData
{
    [JsonProperty("player_data")] public PlayerData? PlayerData { get; set; }
    [JsonProperty("league_id")] public int LeagueId { get; set; }
}

public sealed class TolvatInfiniteWavesEndReq
{
    [JsonProperty("global_leaderboard_num_scores")] public LeaderboardNumScores? GlobalLeaderboardNumScores { get; set; }
}

/// <summary>
/// Has the same fields and JSON names as TolvatHighscoreNumScores, but is sent under
/// global_leaderboard_num_scores instead of leaderboard_scores_config. A change to one type does
/// not reach the other.
/// </summary>
public sealed class LeaderboardNumScores
{
    [JsonProperty("max_top_scores")] public int MaxTopScores { get; set; }
    [JsonProperty("max_ahead_scores")] public int MaxAheadScores { get; set; }
    [JsonProperty("max_behind_scores")] public int MaxBehindScores { get; set; }
}

public sealed class TolvatInfiniteWavesEndResp
{
    [JsonProperty("data")] public TolvatInfiniteWavesEventData? Data { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
}

public sealed class TolvatInfiniteWavesJoinReq
{
    [JsonProperty("global_leaderboard_num_scores")] public LeaderboardNumScores? GlobalLeaderboardNumScores { get; set; }
    /// <summary>
    /// An int, so a join that does not set it asks for league 0 by default.
    /// </summary>
    [JsonProperty("league_id")] public int LeagueId { get; set; }
}

public sealed class TolvatInfiniteWavesJoinResp
{
    [JsonProperty("data")] public TolvatInfiniteWavesEventData? Data { get; set; }
}

public sealed class TolvatInfiniteWavesScoreSubmitReq
{
    [JsonProperty("global_leaderboard_num_scores")] public LeaderboardNumScores? GlobalLeaderboardNumScores { get; set; }
    /// <summary>
    /// A long here and in TolvatInfiniteWavesPlayerData, so scores above 2,147,483,647 survive both
    /// ways.
    /// </summary>
    [JsonProperty("score")] public long Score { get; set; }
}

/// <summary>
/// Nothing in the type ties Success to Data, so callers have to look at both before they use the
/// data.
/// </summary>
public sealed class TolvatInfiniteWavesScoreSubmitResp
{
    [JsonProperty("data")] public TolvatInfiniteWavesEventData? Data { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
}

public sealed class TolvatInfiniteWavesSyncReq
{
    [JsonProperty("global_leaderboard_num_scores")] public LeaderboardNumScores? GlobalLeaderboardNumScores { get; set; }
}

public sealed class TolvatInfiniteWavesSyncResp
{
    [JsonProperty("data")] public TolvatInfiniteWavesEventData? Data { get; set; }
}

/// <summary>
/// Numbers run from NO_EVENT, 0, to FINISHED, 5, and a missing status reads as NO_EVENT. New
/// members belong at the end, so that numbers already in use keep their meaning.
/// </summary>
public enum TolvatInfiniteWavesStatus { NO_EVENT, ANTICIPATION, NOT_JOINED, MATCHMAKING, JOINED, FINISHED }
