/*
 * Holds the JSON bodies of the Pantheon season calls. Sync and season end both answer with a
 * PantheonEventData, while the season leaderboard call answers with a bare LeaderboardData.
 * Reference members are nullable and numbers are not, so a field left out of a reply reads as null
 * or as 0.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class PantheonDebugSetConfigReq
{
    /// <summary>
    /// A point in time, while the length beside it counts days: 7 days are 604,800 seconds, so
    /// convert before adding the two.
    /// </summary>
    [JsonProperty("first_season_start_unix")] public long FirstSeasonStartUnix { get; set; }
    [JsonProperty("season_length_days")] public int SeasonLengthDays { get; set; }
}

public sealed class PantheonDebugSetConfigResp;

public sealed class PantheonSyncReq
{
    [JsonProperty("season_leaderboard_num_scores")] public LeaderboardNumScores? SeasonLeaderboardNumScores { get; set; }
    /// <summary>
    /// Only a sync can size this second board; the season end request has no field for it, though
    /// its reply type can hold both boards.
    /// </summary>
    [JsonProperty("season_league_leaderboard_num_scores")] public LeaderboardNumScores? SeasonLeagueLeaderboardNumScores { get; set; }
    [JsonProperty("league_id")] public int LeagueId { get; set; }
    [JsonProperty("score")] public long Score { get; set; }
}

public sealed class PantheonSyncResp
{
    [JsonProperty("event_data")] public PantheonEventData? EventData { get; set; }
}

public sealed class PantheonEndSeasonReq
{
    [JsonProperty("season_leaderboard_num_scores")] public LeaderboardNumScores? SeasonLeaderboardNumScores { get; set; }
    [JsonProperty("new_league_id")] public int NewLeagueId { get; set; }
    [JsonProperty("score")] public long Score { get; set; }
}

public sealed class PantheonEndSeasonResp
{
    [JsonProperty("event_data")] public PantheonEventData? EventData { get; set; }
}

public sealed class PantheonGetSeasonLeaderboardReq
{
    [JsonProperty("season_leaderboard_num_scores")] public LeaderboardNumScores? SeasonLeaderboardNumScores { get; set; }
    [JsonProperty("season_id")] public int SeasonId { get; set; }
}

public sealed class PantheonGetSeasonLeaderboardResp
{
    [JsonProperty("season_leaderboard_data")] public LeaderboardData? SeasonLeaderboardData { get; set; }
}

/// <summary>A season as one player sees it.</summary>
public sealed class PantheonEventData
{
    /// <summary>In spite of its members' names, Unix times.</summary>
    [JsonProperty("timing_data")] public TimingData? TimingData { get; set; }

    [JsonProperty("season_leaderboard_data")] public LeaderboardData? SeasonLeaderboardData { get; set; }
    [JsonProperty("season_league_leaderboard_data")] public LeaderboardData? SeasonLeagueLeaderboardData { get; set; }
    /// <summary>
    /// Holds a PlayerEventData, not the profile type PlayerData that the leaderboards list.
    /// </summary>
    [JsonProperty("player_data")] public PlayerEventData? PlayerData { get; set; }
    [JsonProperty("state")] public State State { get; set; }
    /// <summary>
    /// Independent of PlayerData.SeasonId: compare the two before taking the player's score as this
    /// season's.
    /// </summary>
    [JsonProperty("current_season_id")] public int CurrentSeasonId { get; set; }
}

/// <summary>
/// The player's own row stands apart from the lists, and nothing in the type stops one player from
/// being in several of them, so merge by UserId.
/// </summary>
public sealed class LeaderboardData
{
    [JsonProperty("player")] public PlayerData? Player { get; set; }
    [JsonProperty("top_players")] public List<PlayerData>? TopPlayers { get; set; }
    [JsonProperty("ahead_players")] public List<PlayerData>? AheadPlayers { get; set; }
    [JsonProperty("behind_players")] public List<PlayerData>? BehindPlayers { get; set; }
}

public sealed class PlayerEventData
{
    [JsonProperty("season_id")] public int SeasonId { get; set; }
    [JsonProperty("league_id")] public int LeagueId { get; set; }
    [JsonProperty("score")] public long Score { get; set; }
}
