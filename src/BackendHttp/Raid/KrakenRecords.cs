/*
 * Holds the JSON bodies of the guild Kraken calls and the configuration of the event.
 * Configuration arrives by itself in GuildKrakenGetConfigsResp, while the state of play arrives as
 * a GuildKrakenData inside the replies to the player calls. That object splits into a mission
 * phase and a fight phase, each with its own timing, and the fight phase nests the boss, the
 * leaderboards, the stats and the active fight. Objects, lists and texts can be null at every
 * level, and a number, flag or enum left out of a reply reads as its zero value.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class GuildKrakenGetConfigsReq
{
    [JsonProperty("instance_ids")] public List<string>? InstanceIds { get; set; }
}

/// <summary>
/// EpicFailure is false in a freshly read reply, since JsonIgnore also keeps Json.NET from filling
/// it; true can only come from code that sets it afterwards.
/// </summary>
public sealed class GuildKrakenGetConfigsResp
{
    /// <summary>
    /// An instance that was asked for may have no entry, so use TryGetValue.
    /// </summary>
    [JsonProperty("configs")] public Dictionary<string, GuildKrakenVersionedConfig>? Configs { get; set; }

    /// <summary>Set by the game, never sent.</summary>
    [JsonIgnore] public bool EpicFailure { get; set; }
}

public sealed class GuildKrakenVersionedConfig
{
    [JsonProperty("config")] public GuildKrakenConfig? Config { get; set; }
    /// <summary>
    /// Text, so compare it for equality only: in string order, 10 comes before 9.
    /// </summary>
    [JsonProperty("version")] public string? Version { get; set; }
}

public sealed class GuildKrakenConfig
{
    [JsonProperty("reward_config")] public GuildKrakenRewardConfig? RewardConfig { get; set; }
    [JsonProperty("fight_config")] public GuildKrakenFightConfig? FightConfig { get; set; }
    [JsonProperty("match_making_config")] public GuildKrakenMatchMakingConfig? MatchMakingConfig { get; set; }
}

public sealed class GuildKrakenRewardConfig
{
    [JsonProperty("final_rewards")] public GuildKrakenFinalRewards? FinalRewards { get; set; }
    [JsonProperty("fight_rewards")] public List<GuildKrakenFightRewards>? FightRewards { get; set; }
}

public sealed class GuildKrakenFightConfig
{
    [JsonProperty("battle_config")] public GuildKrakenBattleConfig? BattleConfig { get; set; }
    [JsonProperty("available_bets")] public List<int>? AvailableBets { get; set; }
    /// <summary>
    /// Hundredths in whole numbers: 150 stands for 1.5 times. Multiply before dividing, as 40 * 150
    /// / 100 gives 60, while 40 * (150 / 100) gives 40.
    /// </summary>
    [JsonProperty("sparks_multiplier_x100")] public List<int>? SparksMultiplierX100 { get; set; }
    [JsonProperty("fight_phase_duration_secs")] public int FightPhaseDurationSecs { get; set; }
    [JsonProperty("fight_ticket_cost")] public int FightTicketCost { get; set; }
    /// <summary>
    /// Hundredths as well: 50 turns 2,000 damage into 1,000. Do the sum in long, the type that
    /// damage has here.
    /// </summary>
    [JsonProperty("dmg_defeat_multiplier_x100")] public int DmgDefeatMultiplierX100 { get; set; }
    [JsonProperty("dmg_to_sparks_ratio")] public int DmgToSparksRatio { get; set; }
}

public sealed class GuildKrakenMatchMakingConfig
{
    [JsonProperty("match_making_duration_secs")] public int MatchMakingDurationSecs { get; set; }
    [JsonProperty("num_guilds_per_group")] public int NumGuildsPerGroup { get; set; }
}

public sealed class GuildKrakenFinalRewards
{
    [JsonProperty("rewards")] public List<GuildKrakenFinalReward>? Rewards { get; set; }
    /// <summary>
    /// One floor for the whole list, as it stands beside the rewards and not inside each rank
    /// range.
    /// </summary>
    [JsonProperty("min_sparks_for_final_rewards")] public long MinSparksForFinalRewards { get; set; }
}

public sealed class GuildKrakenFightRewards
{
    [JsonProperty("rewards")] public List<GuildKrakenFightReward>? Rewards { get; set; }
    /// <summary>
    /// The fight count that marks this tier; a claim names tiers by such counts.
    /// </summary>
    [JsonProperty("num_fights")] public int NumFights { get; set; }
}

public sealed class GuildKrakenBattleConfig
{
    [JsonProperty("battle_duration_secs")] public int BattleDurationSecs { get; set; }
    /// <summary>
    /// To count bars, divide and round up: 2,500 hit points at 1,000 a bar take three. Check for 0
    /// first, the value when the field is missing, since an integer division by it throws.
    /// </summary>
    [JsonProperty("boss_hp_per_bar")] public long BossHpPerBar { get; set; }
    [JsonProperty("star_drop_amount")] public int StarDropAmount { get; set; }
    [JsonProperty("star_drop_spawn_rate_secs")] public int StarDropSpawnRateSecs { get; set; }
}

/// <summary>
/// An entry holds one type and one amount, so ranks that earn two kinds of reward need two entries
/// with the same range.
/// </summary>
public sealed class GuildKrakenFinalReward
{
    [JsonProperty("type")] public string? Type { get; set; }
    [JsonProperty("rank_min")] public int RankMin { get; set; }
    [JsonProperty("rank_max")] public int RankMax { get; set; }
    [JsonProperty("amount")] public int Amount { get; set; }
}

public sealed class GuildKrakenFightReward
{
    [JsonProperty("type")] public string? Type { get; set; }
    [JsonProperty("amount")] public int Amount { get; set; }
}

public sealed class GuildKrakenDebugGuildFightReq
{
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("damage")] public long Damage { get; set; }
}

public sealed class GuildKrakenDebugGuildFightResp;

public sealed class GuildKrakenDebugGuildsJoinReq
{
    [JsonProperty("guild_ids")] public List<string>? GuildIds { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
}

public sealed class GuildKrakenDebugGuildsJoinResp;

public sealed class GuildKrakenDebugMissionProgressReq
{
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
    [JsonProperty("mission_id")] public string? MissionId { get; set; }
    /// <summary>
    /// A delta, so two requests of 5 ask for 10 in all; do not resend one blindly.
    /// </summary>
    [JsonProperty("progress_delta")] public int ProgressDelta { get; set; }
}

public sealed class GuildKrakenDebugMissionProgressResp;

public sealed class GuildKrakenDebugPlayerFightReq
{
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
    [JsonProperty("damage")] public long Damage { get; set; }
}

public sealed class GuildKrakenDebugPlayerFightResp;

public sealed class GuildKrakenDebugSetNumTicketsReq
{
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
    [JsonProperty("num_tickets")] public int NumTickets { get; set; }
}

public sealed class GuildKrakenDebugSetNumTicketsResp;

public sealed class GuildKrakenEndReq
{
    /// <summary>
    /// The same LeaderboardNumScores type that the Pantheon requests use, sent here under another
    /// JSON name.
    /// </summary>
    [JsonProperty("score_ranges")] public LeaderboardNumScores? ScoreRanges { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
}

public sealed class GuildKrakenEndResp
{
    [JsonProperty("data")] public GuildKrakenData? Data { get; set; }
    /// <summary>
    /// False when left out, so a missing flag reads as failure. Data can be null whichever value
    /// this has.
    /// </summary>
    [JsonProperty("success")] public bool Success { get; set; }

    /// <summary>Set by the game, never sent.</summary>
    [JsonIgnore] public bool EpicFailure { get; set; }
}

public sealed class GuildKrakenData
{
    [JsonProperty("event_data")] public GuildKrakenEventData? EventData { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
    [JsonProperty("state")] public GuildKrakenEventState State { get; set; }
    [JsonProperty("disabled_reason")] public GuildKrakenEventDisabledReason DisabledReason { get; set; }
}

public sealed class GuildKrakenEventData
{
    [JsonProperty("mission_phase")] public GuildKrakenMissionPhaseData? MissionPhase { get; set; }
    [JsonProperty("fight_phase")] public GuildKrakenFightPhaseData? FightPhase { get; set; }
    /// <summary>
    /// No balance is sent: take the spent tickets from the earned ones, so 12 earned and 5 spent
    /// leave 7.
    /// </summary>
    [JsonProperty("num_earned_tickets")] public int NumEarnedTickets { get; set; }
    [JsonProperty("num_spent_tickets")] public int NumSpentTickets { get; set; }
}

public sealed class GuildKrakenMissionPhaseData
{
    [JsonProperty("timing_data")] public TimingData? TimingData { get; set; }
    [JsonProperty("missions")] public List<GuildKrakenMission>? Missions { get; set; }
}

public sealed class GuildKrakenFightPhaseData
{
    [JsonProperty("timing_data")] public TimingData? TimingData { get; set; }
    [JsonProperty("cur_boss")] public GuildKrakenBossData? CurBoss { get; set; }
    [JsonProperty("stats")] public GuildKrakenStats? Stats { get; set; }
    /// <summary>
    /// Its rows are guilds, while the rows of GuildLeaderboard are players: the names tell whose
    /// table it is, not what it lists.
    /// </summary>
    [JsonProperty("group_leaderboard")] public GuildKrakenGroupLeaderboard? GroupLeaderboard { get; set; }
    [JsonProperty("guild_leaderboard")] public GuildKrakenGuildLeaderboard? GuildLeaderboard { get; set; }
    [JsonProperty("player_leaderboard")] public GuildKrakenPlayerLeaderboard? PlayerLeaderboard { get; set; }
    /// <summary>
    /// Null if the reply carries no fight. Keep its FightId until the fight ends, because
    /// GuildKrakenFightResult has to quote it.
    /// </summary>
    [JsonProperty("active_fight")] public GuildKrakenActiveFight? ActiveFight { get; set; }
    /// <summary>
    /// JSON keys are text, which Json.NET converts, so a key written as "3" becomes the int 3. The
    /// indexer throws for a missing key, so use TryGetValue and take absence as not claimed.
    /// </summary>
    [JsonProperty("claimed_fight_rewards")] public Dictionary<int, bool>? ClaimedFightRewards { get; set; }
    [JsonProperty("group_id")] public string? GroupId { get; set; }
}

public sealed class GuildKrakenMission
{
    [JsonProperty("contributors")] public Dictionary<string, int>? Contributors { get; set; }
    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("type")] public string? Type { get; set; }
    [JsonProperty("target")] public int Target { get; set; }
    [JsonProperty("player_progress")] public int PlayerProgress { get; set; }
    /// <summary>
    /// Sent as a field of its own, not computed from PlayerProgress or Contributors. A gain of 2
    /// shown before the next sync has to be added to both progress fields, or they drift apart.
    /// </summary>
    [JsonProperty("total_progress")] public int TotalProgress { get; set; }
    [JsonProperty("acked")] public bool Acked { get; set; }
    /// <summary>
    /// The ACKED member overlaps with the Acked flag, and the two are read independently, so a
    /// local change has to set both.
    /// </summary>
    [JsonProperty("status")] public GuildKrakenMissionStatus Status { get; set; }
}

public sealed class GuildKrakenBossData
{
    /// <summary>
    /// Counts up, where the raid's CurrentBossData holds the health left: 300 received of 1,000
    /// leaves 700. Nothing here caps it at TotalHp, so clamp the difference at zero.
    /// </summary>
    [JsonProperty("damage_received")] public long DamageReceived { get; set; }
    [JsonProperty("total_hp")] public long TotalHp { get; set; }
}

public sealed class GuildKrakenStats
{
    [JsonProperty("group_stats")] public GuildKrakenGroupStats? GroupStats { get; set; }
    [JsonProperty("player_stats")] public GuildKrakenPlayerStats? PlayerStats { get; set; }
}

public sealed class GuildKrakenGroupLeaderboard
{
    [JsonProperty("records")] public List<GuildLbRecord>? Records { get; set; }
}

public sealed class GuildKrakenGuildLeaderboard
{
    [JsonProperty("records")] public List<GuildKrakenPlayerRecord>? Records { get; set; }
}

public sealed class GuildKrakenPlayerLeaderboard
{
    [JsonProperty("player_record")] public GuildKrakenPlayerRecord? PlayerRecord { get; set; }
    [JsonProperty("top_records")] public List<GuildKrakenPlayerRecord>? TopRecords { get; set; }
    [JsonProperty("ahead_records")] public List<GuildKrakenPlayerRecord>? AheadRecords { get; set; }
    [JsonProperty("behind_records")] public List<GuildKrakenPlayerRecord>? BehindRecords { get; set; }
}

public sealed class GuildKrakenActiveFight
{
    [JsonProperty("fight_id")] public string? FightId { get; set; }
    [JsonProperty("num_tickets")] public int NumTickets { get; set; }
}

public sealed class GuildKrakenGroupStats
{
    [JsonProperty("defeated_krakens")] public int DefeatedKrakens { get; set; }
    /// <summary>
    /// A single value, though GuildKrakenFightConfig has a list under the same JSON name; both are
    /// in hundredths.
    /// </summary>
    [JsonProperty("sparks_multiplier_x100")] public int SparksMultiplierX100 { get; set; }
    [JsonProperty("total_fights")] public int TotalFights { get; set; }
}

public sealed class GuildKrakenPlayerStats
{
    [JsonProperty("finished_fights")] public int FinishedFights { get; set; }
}

public sealed class GuildLbRecord
{
    [JsonProperty("guild_info")] public GuildInfo? GuildInfo { get; set; }
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("rank")] public int Rank { get; set; }
    [JsonProperty("points")] public long Points { get; set; }
}

/// <summary>
/// Adds only the role: points and position are read from Player, while a GuildLbRecord carries its
/// own Rank and Points.
/// </summary>
public sealed class GuildKrakenPlayerRecord
{
    [JsonProperty("player")] public PlayerData? Player { get; set; }
    [JsonProperty("role")] public string? Role { get; set; }
}

public sealed class GuildKrakenFightClaimReq
{
    [JsonProperty("score_ranges")] public LeaderboardNumScores? ScoreRanges { get; set; }
    /// <summary>
    /// Matches GuildKrakenFightRewards.NumFights, so a list of 3 and 5 claims two tiers in one
    /// call.
    /// </summary>
    [JsonProperty("num_fights")] public List<int>? NumFights { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
}

public sealed class GuildKrakenFightClaimResp
{
    [JsonProperty("data")] public GuildKrakenData? Data { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }

    /// <summary>Set by the game, never sent.</summary>
    [JsonIgnore] public bool EpicFailure { get; set; }
}

public sealed class GuildKrakenFightEndReq
{
    [JsonProperty("result")] public GuildKrakenFightResult? Result { get; set; }
    [JsonProperty("score_ranges")] public LeaderboardNumScores? ScoreRanges { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
}

public sealed class GuildKrakenFightResult
{
    [JsonProperty("fight_id")] public string? FightId { get; set; }
    [JsonProperty("dealt_damage")] public long DealtDamage { get; set; }
}

public sealed class GuildKrakenFightEndResp
{
    [JsonProperty("data")] public GuildKrakenData? Data { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }

    /// <summary>Set by the game, never sent.</summary>
    [JsonIgnore] public bool EpicFailure { get; set; }
}

public sealed class GuildKrakenFightStartReq
{
    [JsonProperty("score_ranges")] public LeaderboardNumScores? ScoreRanges { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
    [JsonProperty("num_tickets")] public int NumTickets { get; set; }
}

/// <summary>
/// Has no fight id at the top: check Status, then follow Data, EventData, FightPhase and
/// ActiveFight, each of which can be null.
/// </summary>
public sealed class GuildKrakenFightStartResp
{
    [JsonProperty("data")] public GuildKrakenData? Data { get; set; }
    /// <summary>
    /// SUCCESS is 0, so a reply without a status reads as a started fight, the opposite of a
    /// missing Success flag, which reads as failure.
    /// </summary>
    [JsonProperty("status")] public GuildKrakenFightStartStatus Status { get; set; }

    /// <summary>Set by the game, never sent.</summary>
    [JsonIgnore] public bool EpicFailure { get; set; }
}

public sealed class GuildKrakenJoinReq
{
    [JsonProperty("score_ranges")] public LeaderboardNumScores? ScoreRanges { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
}

/// <summary>
/// Has neither a success flag nor a status, so the outcome is read from Data and its State, such as
/// GUILD_JOINED.
/// </summary>
public sealed class GuildKrakenJoinResp
{
    [JsonProperty("data")] public GuildKrakenData? Data { get; set; }

    /// <summary>Set by the game, never sent.</summary>
    [JsonIgnore] public bool EpicFailure { get; set; }
}

public sealed class GuildKrakenSyncReq
{
    [JsonProperty("score_ranges")] public LeaderboardNumScores? ScoreRanges { get; set; }
    [JsonProperty("missions_progress")] public Dictionary<string, GuildKrakenMissionProgress>? MissionsProgress { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
}

/// <summary>
/// A cut-down GuildKrakenMission: the player's own progress and acknowledgement go up, while
/// target, total, contributors and status only come back.
/// </summary>
public sealed class GuildKrakenMissionProgress
{
    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("player_progress")] public int PlayerProgress { get; set; }
    [JsonProperty("acked")] public bool Acked { get; set; }
}

public sealed class GuildKrakenSyncResp
{
    [JsonProperty("data")] public GuildKrakenData? Data { get; set; }

    /// <summary>Set by the game, never sent.</summary>
    [JsonIgnore] public bool EpicFailure { get; set; }
}

/// <summary>
/// Counting starts at DISABLED, 0, which makes UNCLAIMED 3. A member put in the middle would shift
/// the later ones and change what a number on the wire means, so add at the end.
/// </summary>
public enum GuildKrakenEventState { DISABLED, GUILD_HAS_NOT_JOINED, GUILD_JOINED, UNCLAIMED, FINISHED }

public enum GuildKrakenEventDisabledReason { NONE, NOT_IN_GUILD, NOT_STARTED }

/// <summary>
/// ACTIVE is 0, so a mission that arrives without a status counts as active, not as locked.
/// </summary>
public enum GuildKrakenMissionStatus { ACTIVE, ACKED, LOCKED }

/// <summary>
/// Test for SUCCESS and not for FAILURE alone, or a lack of tickets would pass as a started fight.
/// </summary>
public enum GuildKrakenFightStartStatus { SUCCESS, FAILURE_NOT_ENOUGH_TICKETS, FAILURE }
