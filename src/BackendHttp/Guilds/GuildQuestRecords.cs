/*
 * Describes the calls by which a guild's quests are synced, advanced, claimed and ended. A sync,
 * contribution or claim answers with a TolvatGuildQuestsEventData, which leads through the
 * player's data to the quests, each with its progress, state and configuration. Most requests name
 * an event instance, and STALE_INSTANCE is a possible result of each ordinary call, so a caller
 * must be ready to sync again. Claims and contributions also carry a key that has to stay the same
 * when the request is repeated.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class TolvatGuildQuestsClaimQuestReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
    [JsonProperty("quest_id")] public string? QuestId { get; set; }

    /// <summary>Sent again when an answer was lost: the server then says yes again.</summary>
    [JsonProperty("claim_key")] public string? ClaimKey { get; set; }
}

/// <summary>
/// Success and Result are separate keys. ClaimQuestResult starts with OK at 0, so an answer without
/// a result also reads as OK, while a missing success reads as false; look at both.
/// </summary>
public sealed class TolvatGuildQuestsClaimQuestResp
{
    [JsonProperty("data")] public TolvatGuildQuestsEventData? Data { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
    [JsonProperty("result")] public ClaimQuestResult Result { get; set; }
}

public sealed class TolvatGuildQuestsEventData
{
    [JsonProperty("timing_data")] public TimingData? TimingData { get; set; }
    [JsonProperty("player_data")] public TolvatGuildQuestsPlayerData? PlayerData { get; set; }
    [JsonProperty("state")] public EventState State { get; set; }
}

public sealed class TolvatGuildQuestsPlayerData
{
    [JsonProperty("quests")] public List<TolvatGuildQuestData>? Quests { get; set; }
}

/// <summary>
/// Progress is a plain count to be set against QuestConfig.Target: 200 of 500 leaves 300 to go.
/// State travels on its own and is not computed from the two, and QuestConfig may be null.
/// </summary>
public sealed class TolvatGuildQuestData
{
    [JsonProperty("quest_config")] public TolvatGuildQuestConfig? QuestConfig { get; set; }
    [JsonProperty("quest_id")] public string? QuestId { get; set; }
    [JsonProperty("progress")] public long Progress { get; set; }
    [JsonProperty("state")] public QuestState State { get; set; }
}

/// <summary>
/// Target, XpReward and CoinReward have the same names and types as in GuildQuestRules, but the
/// level range of those rules is not carried here.
/// </summary>
public sealed class TolvatGuildQuestConfig
{
    [JsonProperty("requirement")] public string? Requirement { get; set; }
    [JsonProperty("target")] public long Target { get; set; }
    [JsonProperty("xp_reward")] public long XpReward { get; set; }
    [JsonProperty("coin_reward")] public long CoinReward { get; set; }
}

/// <summary>
/// Amount is what this one request adds, not the new total. The debug request below sends Progress
/// instead.
/// </summary>
public sealed class TolvatGuildQuestsContributeReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
    [JsonProperty("quest_id")] public string? QuestId { get; set; }
    [JsonProperty("amount")] public long Amount { get; set; }

    /// <summary>Stays the same when the deed is sent again, and counts once.</summary>
    [JsonProperty("contribution_key")] public string? ContributionKey { get; set; }
}

public sealed class TolvatGuildQuestsContributeResp
{
    [JsonProperty("data")] public TolvatGuildQuestsEventData? Data { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
    [JsonProperty("result")] public ContributeResult Result { get; set; }
}

public sealed class DebugTolvatGuildQuestsSetProgressReq
{
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
    [JsonProperty("quest_id")] public string? QuestId { get; set; }
    [JsonProperty("progress")] public long Progress { get; set; }
}

public sealed class DebugTolvatGuildQuestsSetProgressResp
{
    [JsonProperty("data")] public TolvatGuildQuestsEventData? Data { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
}

/// <summary>
/// Takes a list of quests, unlike claim and contribute, which name one quest per request.
/// </summary>
public sealed class TolvatGuildQuestsEndReq
{
    [JsonProperty("quest_ids")] public List<string>? QuestIds { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

/// <summary>
/// Brings no event data, so whoever needs the state after the end has to sync.
/// </summary>
public sealed class TolvatGuildQuestsEndResp
{
    [JsonProperty("success")] public bool Success { get; set; }
    [JsonProperty("result")] public EndResult Result { get; set; }
}

public sealed class TolvatGuildQuestsSyncReq
{
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
}

/// <summary>
/// Has no success flag, unlike the claim and contribute answers, so Result alone tells a good sync
/// from a stale instance.
/// </summary>
public sealed class TolvatGuildQuestsSyncResp
{
    [JsonProperty("data")] public TolvatGuildQuestsEventData? Data { get; set; }
    [JsonProperty("result")] public SyncResult Result { get; set; }
}

/// <summary>
/// Shares many names with ContributeResult and EndResult but not their numbers: STALE_INSTANCE is 8
/// here, 6 in both of those and 1 in SyncResult. Never cast one to another.
/// </summary>
public enum ClaimQuestResult
{
    OK,
    INSTANCE_NOT_FOUND,
    NOT_IN_GUILD,
    PLAYER_NOT_SYNCED,
    QUEST_NOT_FOUND,
    EVENT_OVER,
    PROGRESS_INSUFFICIENT,
    ALREADY_CLAIMED,
    STALE_INSTANCE,
}

public enum EventState { DISABLED, ONGOING, FINISHED }

/// <summary>
/// A finished quest and a claimed one are different states, 1 and 2, so a reward still waiting can
/// be told from one already taken.
/// </summary>
public enum QuestState { INCOMPLETE, COMPLETED, CLAIMED }

public enum ContributeResult
{
    OK,
    INSTANCE_NOT_FOUND,
    INVALID_AMOUNT,
    NOT_IN_GUILD,
    QUEST_NOT_FOUND,
    EVENT_OVER,
    STALE_INSTANCE,
    PLAYER_NOT_SYNCED,
}

public enum EndResult
{
    OK,
    INSTANCE_NOT_FOUND,
    NOT_IN_GUILD,
    EVENT_NOT_OVER,
    PLAYER_NOT_SYNCED,
    NO_ACTIVE_INSTANCE,
    STALE_INSTANCE,
}

public enum SyncResult { OK, STALE_INSTANCE }
