/*
 * Holds the bodies of the story leaderboard calls. StoryLbGetEventsResp nests leaderboards in
 * events, and the event_id and leaderboard_id found there are the pair that the debug bot requests
 * ask for. Outside debugging, sync and end both send StoryModeProgress and both get StoryLbData
 * back, whose status and must_update sit beside the event data. Ids, lists and nested objects are
 * nullable, so an answer may leave them out.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class StoryLbDebugProgressAllBotsReq
{
    [JsonProperty("event_id")] public string? EventId { get; set; }
    [JsonProperty("leaderboard_id")] public string? LeaderboardId { get; set; }
    [JsonProperty("bot_progress_range_min")] public int BotProgressRangeMin { get; set; }
    [JsonProperty("bot_progress_range_max")] public int BotProgressRangeMax { get; set; }
}

public sealed class StoryLbDebugProgressAllBotsResp;

public sealed class StoryLbDebugProgressSingleBotReq
{
    [JsonProperty("event_id")] public string? EventId { get; set; }
    [JsonProperty("leaderboard_id")] public string? LeaderboardId { get; set; }
    [JsonProperty("bot_id")] public string? BotId { get; set; }
    [JsonProperty("extra_progress")] public int ExtraProgress { get; set; }
}

public sealed class StoryLbDebugProgressSingleBotResp;

public sealed class StoryLbGetEventsReq;

public sealed class StoryLbGetEventsResp
{
    [JsonProperty("events")] public List<StoryLbEvent>? Events { get; set; }
}

public sealed class StoryLbEvent
{
    [JsonProperty("leaderboards")] public List<StoryLbLeaderboard>? Leaderboards { get; set; }
    [JsonProperty("event_id")] public string? EventId { get; set; }
    /// <summary>
    /// A long, as Unix seconds outgrow an int at 2,147,483,647.
    /// </summary>
    [JsonProperty("start_unix")] public long StartUnix { get; set; }
    [JsonProperty("end_unix")] public long EndUnix { get; set; }
}

public sealed class StoryLbLeaderboard
{
    [JsonProperty("leaderboard_id")] public string? LeaderboardId { get; set; }
    [JsonProperty("league_id")] public int LeagueId { get; set; }
    [JsonProperty("instance_num")] public int InstanceNum { get; set; }
    [JsonProperty("num_players")] public int NumPlayers { get; set; }
}

/// <summary>
/// Has no field for event progress, so the last progress has to go out in a StoryLbSyncReq.
/// </summary>
public sealed class StoryLbEndReq
{
    [JsonProperty("story_mode_progress")] public StoryModeProgress? StoryModeProgress { get; set; }
    [JsonProperty("event_id")] public string? EventId { get; set; }
}

public sealed class StoryModeProgress
{
    [JsonProperty("tiers")] public Dictionary<string, int>? Tiers { get; set; }
}

public sealed class StoryLbEndResp
{
    [JsonProperty("data")] public StoryLbData? Data { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
}

/// <summary>
/// Shared by the end and sync answers. EventData may be null even when Status has a value: Status
/// cannot be null, and reads as DISABLED when it is left out.
/// </summary>
public sealed class StoryLbData
{
    [JsonProperty("event_data")] public StoryLbEventData? EventData { get; set; }
    [JsonProperty("status")] public StoryLbStatus Status { get; set; }
    [JsonProperty("must_update")] public bool MustUpdate { get; set; }
}

public sealed class StoryLbEventData
{
    [JsonProperty("timing")] public TimingData? Timing { get; set; }
    [JsonProperty("user")] public PlayerData? User { get; set; }
    /// <summary>
    /// Neighbours come apart from User, in two lists that keep the order in which the server sent
    /// them.
    /// </summary>
    [JsonProperty("ahead_players")] public List<PlayerData>? AheadPlayers { get; set; }
    [JsonProperty("behind_players")] public List<PlayerData>? BehindPlayers { get; set; }
    [JsonProperty("event_id")] public string? EventId { get; set; }
    [JsonProperty("leaderboard_id")] public string? LeaderboardId { get; set; }
    [JsonProperty("league_id")] public int LeagueId { get; set; }
}

public sealed class StoryLbSyncReq
{
    [JsonProperty("event_progress")] public StoryLbEventProgress? EventProgress { get; set; }
    [JsonProperty("story_mode_progress")] public StoryModeProgress? StoryModeProgress { get; set; }
}

public sealed class StoryLbEventProgress
{
    [JsonProperty("event_id")] public string? EventId { get; set; }
    [JsonProperty("progress")] public int Progress { get; set; }
}

public sealed class StoryLbSyncResp
{
    [JsonProperty("data")] public StoryLbData? Data { get; set; }
}

/// <summary>
/// By default Json.NET reads a number or a name here: DISABLED is 0, RUNNING 1 and FINISHED 2. A
/// member put in between would shift the numbers after it. An unknown name fails to deserialize,
/// while an unknown number passes as a value without a name, so a switch needs a default case.
/// </summary>
public enum StoryLbStatus { DISABLED, RUNNING, FINISHED }
