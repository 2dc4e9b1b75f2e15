/*
 * Holds the bodies of the story event calls, mapped by their JsonProperty names. A list answer
 * carries many events, while sync and vote answers carry one of the same StoryEvent type, so code
 * that shows an event can serve all three.
 */
using Newtonsoft.Json;

namespace BackendHttp;

/// <summary>
/// Serializes to {}, as it has no members.
/// </summary>
public sealed class StoryEventListReq;

public sealed class StoryEventListResp
{
    [JsonProperty("story_events")] public List<StoryEvent>? StoryEvents { get; set; }
}

public sealed class StoryEvent
{
    [JsonProperty("episodes")] public List<StoryEventEpisode>? Episodes { get; set; }
    [JsonProperty("id")] public string? Id { get; set; }
}

public sealed class StoryEventEpisode
{
    [JsonProperty("vote_timing_data")] public TimingData? VoteTimingData { get; set; }
    [JsonProperty("results")] public Dictionary<string, int>? Results { get; set; }
    [JsonProperty("number")] public int Number { get; set; }
    [JsonProperty("total_votes")] public int TotalVotes { get; set; }
    /// <summary>
    /// An int cannot be null, so 0 stands both for a 0 that was sent and for a field left out of
    /// the answer.
    /// </summary>
    [JsonProperty("voted_option")] public int VotedOption { get; set; }
}

public sealed class StoryEventSyncReq
{
    [JsonProperty("id")] public string? Id { get; set; }
}

public sealed class StoryEventSyncResp
{
    [JsonProperty("story_event")] public StoryEvent? StoryEvent { get; set; }
    [JsonProperty("story_active")] public bool StoryActive { get; set; }
}

public sealed class StoryEventVoteReq
{
    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("episode_number")] public int EpisodeNumber { get; set; }
    [JsonProperty("option")] public int Option { get; set; }
}

public sealed class StoryEventVoteResp
{
    [JsonProperty("story_event")] public StoryEvent? StoryEvent { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
}
