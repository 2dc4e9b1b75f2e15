/*
 * Carries the JSON bodies for finding guilds: by id, the player's current one, by leaderboard, by
 * search text or as suggestions. Fetching one guild gives a full Guild, while the lists give
 * GuildSummary entries, so a caller that needs the rest asks again by id.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class GuildGetReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

public sealed class GuildGetResp
{
    [JsonProperty("guild")] public Guild? Guild { get; set; }
}

public sealed class GuildGetCurrentReq;

public sealed class GuildGetCurrentResp
{
    [JsonProperty("guild")] public Guild? Guild { get; set; }
}

public sealed class GuildLeaderboardGetReq
{
    [JsonProperty("pagination")] public GuildLeaderboardPagination? Pagination { get; set; }
    [JsonProperty("type")] public GuildLeaderboardType Type { get; set; }
}

public sealed class GuildLeaderboardPagination
{
    /// <summary>
    /// A range of ranks and not a page number with a size. Unset, both ends are 0.
    /// </summary>
    [JsonProperty("min_rank")] public int MinRank { get; set; }
    [JsonProperty("max_rank")] public int MaxRank { get; set; }
}

public sealed class GuildLeaderboardGetResp
{
    [JsonProperty("guilds")] public List<GuildWithRank>? Guilds { get; set; }
    /// <summary>
    /// A count sent beside the list; don't take it for the length of Guilds, which may cover just
    /// the ranks asked for.
    /// </summary>
    [JsonProperty("guilds_count")] public int GuildsCount { get; set; }
}

public sealed class GuildWithRank
{
    [JsonProperty("guild")] public GuildSummary? Guild { get; set; }
    [JsonProperty("rank")] public int Rank { get; set; }
}

public sealed class GuildSearchReq
{
    [JsonProperty("search")] public string? Search { get; set; }
    [JsonProperty("limit")] public int Limit { get; set; }
}

public sealed class GuildSearchResp
{
    [JsonProperty("guilds")] public List<GuildSummary>? Guilds { get; set; }
}

public sealed class GuildGetSuggestionsReq
{
    [JsonProperty("limit")] public int Limit { get; set; }
    /// <summary>
    /// Takes NextCursor from the previous answer, unchanged; null when there is no earlier answer
    /// to go on from.
    /// </summary>
    [JsonProperty("cursor")] public string? Cursor { get; set; }
}

public sealed class GuildGetSuggestionsResp
{
    [JsonProperty("guilds")] public List<GuildSummary>? Guilds { get; set; }
    [JsonProperty("pending_join_requests")] public List<GuildSummary>? PendingJoinRequests { get; set; }
    [JsonProperty("next_cursor")] public string? NextCursor { get; set; }
}

public enum GuildLeaderboardType { GLOBAL, COUNTRY }
