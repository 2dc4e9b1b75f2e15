/*
 * Holds the JSON bodies of the boss raid calls. The player calls send a
 * BossRaidLeaderboardNumScores to size the leaderboard, and their replies bring a
 * BossRaidEventData with the bosses, the player's tickets, the guild leaderboard, the timing and
 * the state of a round. A fight is reported against a boss index, and the same reply then carries
 * the refreshed event. Health, score and the damage of one fight are int, whereas the damage
 * history per player is long.
 */
using Newtonsoft.Json;

namespace BackendHttp;

/// <summary>
/// Mixes units: the start and length are in seconds but the ticket intervals in minutes, so an hour
/// is 3600 in DurationSecs and 60 in NextFreeTicketIntervalMinutes. StartInSecs is a delay, not a
/// Unix time.
/// </summary>
public sealed class BossRaidDebugCreateRoundReq
{
    [JsonProperty("duration_secs")] public int DurationSecs { get; set; }
    [JsonProperty("start_in_secs")] public int StartInSecs { get; set; }
    [JsonProperty("boss_count")] public int BossCount { get; set; }
    [JsonProperty("boss_health")] public int BossHealth { get; set; }
    [JsonProperty("start_tickets")] public int StartTickets { get; set; }
    [JsonProperty("next_free_ticket_interval_minutes")] public int NextFreeTicketIntervalMinutes { get; set; }
    [JsonProperty("purchase_tickets_quantity")] public int PurchaseTicketsQuantity { get; set; }
    [JsonProperty("purchasable_ticket_reset_minutes")] public int PurchasableTicketResetMinutes { get; set; }
    [JsonProperty("max_purchases_within_interval")] public int MaxPurchasesWithinInterval { get; set; }
    [JsonProperty("boosted_hero")] public string? BoostedHero { get; set; }
    [JsonProperty("max_tickets")] public int MaxTickets { get; set; }
    [JsonProperty("boss_id")] public string? BossId { get; set; }
}

public sealed class BossRaidDebugCreateRoundResp
{
    [JsonProperty("round_id")] public string? RoundId { get; set; }
}

public sealed class BossRaidDebugEndRoundReq
{
    [JsonProperty("round_id")] public string? RoundId { get; set; }
}

public sealed class BossRaidDebugEndRoundResp;

public sealed class BossRaidDebugResetPurchasesReq;

public sealed class BossRaidDebugResetPurchasesResp;

public sealed class BossRaidEndReq
{
    [JsonProperty("leaderboard_num_scores")] public BossRaidLeaderboardNumScores? LeaderboardNumScores { get; set; }
}

/// <summary>
/// Three separate caps: 10 top, 3 ahead and 3 behind ask for at most 16 rows, besides the guild's
/// own.
/// </summary>
public sealed class BossRaidLeaderboardNumScores
{
    [JsonProperty("max_top_scores")] public int MaxTopScores { get; set; }
    [JsonProperty("max_ahead_scores")] public int MaxAheadScores { get; set; }
    [JsonProperty("max_behind_scores")] public int MaxBehindScores { get; set; }
}

public sealed class BossRaidEndResp
{
    [JsonProperty("event_data")] public BossRaidEventData? EventData { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
}

public sealed class BossRaidEventData
{
    [JsonProperty("boss_data")] public BossData? BossData { get; set; }
    /// <summary>
    /// Holds a BossRaidPlayerData with tickets and levels, not the profile type PlayerData.
    /// </summary>
    [JsonProperty("player_data")] public BossRaidPlayerData? PlayerData { get; set; }
    [JsonProperty("leaderboard_data")] public BossRaidLeaderboardData? LeaderboardData { get; set; }
    [JsonProperty("timing_data")] public TimingData? TimingData { get; set; }
    [JsonProperty("state")] public State State { get; set; }
    [JsonProperty("boosted_hero")] public string? BoostedHero { get; set; }
    [JsonProperty("round_id")] public string? RoundId { get; set; }
    [JsonProperty("max_tickets")] public int MaxTickets { get; set; }
    [JsonProperty("next_free_ticket_interval_minutes")] public int NextFreeTicketIntervalMinutes { get; set; }
    [JsonProperty("boss_id")] public string? BossId { get; set; }
}

public sealed class BossData
{
    [JsonProperty("current_boss_data")] public CurrentBossData? CurrentBossData { get; set; }
    [JsonProperty("bosses_history")] public List<BossHistoryData>? BossesHistory { get; set; }
}

public sealed class BossRaidPlayerData
{
    [JsonProperty("available_tickets")] public int AvailableTickets { get; set; }
    [JsonProperty("purchase_tickets_quantity")] public int PurchaseTicketsQuantity { get; set; }
    /// <summary>
    /// A moment, not a countdown: subtract the current Unix time, so 1,060 read at 1,000 leaves 60
    /// seconds. A zero or past value gives a negative wait, so clamp it.
    /// </summary>
    [JsonProperty("next_free_ticket_unix")] public long NextFreeTicketUnix { get; set; }
    [JsonProperty("next_purchase_reset_unix")] public long NextPurchaseResetUnix { get; set; }

    /// <summary>Levels beaten by the best of the guilds that the player has fought for.</summary>
    [JsonProperty("owed_levels")] public int OwedLevels { get; set; }
}

public sealed class BossRaidLeaderboardData
{
    [JsonProperty("guild")] public BossRaidGuildData? Guild { get; set; }
    [JsonProperty("top_guilds")] public List<BossRaidGuildData>? TopGuilds { get; set; }
    [JsonProperty("ahead_guilds")] public List<BossRaidGuildData>? AheadGuilds { get; set; }
    [JsonProperty("behind_guilds")] public List<BossRaidGuildData>? BehindGuilds { get; set; }
}

public sealed class CurrentBossData
{
    [JsonProperty("index")] public int Index { get; set; }
    [JsonProperty("max_index")] public int MaxIndex { get; set; }
    /// <summary>
    /// Already the remainder. For a bar, cast before dividing by MaxHealth, as 300 / 1,000 in int
    /// is 0, and check that MaxHealth is not 0.
    /// </summary>
    [JsonProperty("health_left")] public int HealthLeft { get; set; }
    [JsonProperty("max_health")] public int MaxHealth { get; set; }
}

public sealed class BossHistoryData
{
    /// <summary>
    /// A player found here may be absent from HeroesByPlayer, so pair the two maps with
    /// TryGetValue. The values are long because sums of int damage can outgrow int.
    /// </summary>
    [JsonProperty("damage_by_player")] public Dictionary<string, long>? DamageByPlayer { get; set; }
    [JsonProperty("heroes_by_player")] public Dictionary<string, HeroListData>? HeroesByPlayer { get; set; }
    [JsonProperty("index")] public int Index { get; set; }
    [JsonProperty("created_unix")] public long CreatedUnix { get; set; }
    /// <summary>
    /// Reads as 0 if the reply leaves it out, so check it before subtracting CreatedUnix to get how
    /// long the boss lasted.
    /// </summary>
    [JsonProperty("killed_unix")] public long KilledUnix { get; set; }
}

public sealed class BossRaidGuildData
{
    [JsonProperty("guild_info")] public GuildInfo? GuildInfo { get; set; }
    /// <summary>
    /// Sits on the guild's own row, so the progress of a rival guild can be shown without another
    /// call.
    /// </summary>
    [JsonProperty("current_boss_data")] public CurrentBossData? CurrentBossData { get; set; }
    [JsonProperty("rank")] public int Rank { get; set; }
    [JsonProperty("score")] public int Score { get; set; }
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

public sealed class HeroListData
{
    [JsonProperty("heroes_ids")] public List<string>? HeroesIds { get; set; }
}

public sealed class BossRaidFightCompletedReq
{
    [JsonProperty("leaderboard_num_scores")] public BossRaidLeaderboardNumScores? LeaderboardNumScores { get; set; }
    [JsonProperty("boss_index")] public int BossIndex { get; set; }
    /// <summary>
    /// Holds at most 2,147,483,647. Check a larger total before casting it, as an unchecked cast
    /// wraps round and can turn negative.
    /// </summary>
    [JsonProperty("damage")] public int Damage { get; set; }
    [JsonProperty("hero_id")] public string? HeroId { get; set; }

    /// <summary>Stays the same when the report is sent again, and counts once.</summary>
    [JsonProperty("fight_key")] public string? FightKey { get; set; }

    /// <summary>The round that was fought in. Without one, it is whichever is on.</summary>
    [JsonProperty("round_id")] public string? RoundId { get; set; }
}

public sealed class BossRaidFightCompletedResp
{
    [JsonProperty("event_data")] public BossRaidEventData? EventData { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
    /// <summary>
    /// SUCCESS is 0 while the flag above falls back to false, so a reply without either field
    /// contradicts itself. Read Success first and this for the reason.
    /// </summary>
    [JsonProperty("status")] public FightCompletedStatus Status { get; set; }
}

/// <summary>
/// Has no field for a number of tickets, so a caller cannot ask for more or fewer;
/// PurchaseTicketsQuantity in the player data reports a quantity.
/// </summary>
public sealed class BossRaidPurchaseTicketReq
{
    [JsonProperty("leaderboard_num_scores")] public BossRaidLeaderboardNumScores? LeaderboardNumScores { get; set; }
}

public sealed class BossRaidPurchaseTicketResp
{
    [JsonProperty("event_data")] public BossRaidEventData? EventData { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
}

public sealed class BossRaidSyncReq
{
    [JsonProperty("leaderboard_num_scores")] public BossRaidLeaderboardNumScores? LeaderboardNumScores { get; set; }
}

public sealed class BossRaidSyncResp
{
    [JsonProperty("event_data")] public BossRaidEventData? EventData { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
}

public sealed class BossRaidSyncPreviousReq
{
    [JsonProperty("leaderboard_num_scores")] public BossRaidLeaderboardNumScores? LeaderboardNumScores { get; set; }
}

public sealed class BossRaidSyncPreviousResp
{
    [JsonProperty("event_data")] public BossRaidEventData? EventData { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
}

/// <summary>
/// Shared by raid and Pantheon events, so a new member reaches both. The values run from 0 to 3 in
/// this order, and one inserted after PREVIEW would make ONGOING 3.
/// </summary>
public enum State { DISABLED, PREVIEW, ONGOING, FINISHED }

/// <summary>
/// The values run from 0 to 7, but a C# enum can hold other numbers too and Json.NET does not
/// reject them by default, so give a switch over this a default branch.
/// </summary>
public enum FightCompletedStatus
{
    SUCCESS,
    NO_TICKETS,
    NO_BOSS,
    NO_EVENT,
    INVALID_REQUEST,
    BOSS_ALREADY_DEAD,
    INVALID_PROGRESS,
    OTHER,
}
