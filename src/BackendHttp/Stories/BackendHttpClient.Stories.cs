/*
 * Calls the story event and story leaderboard endpoints, each time by POST with the request as the
 * body, even where the request type has no members. A story event is listed, synced by id and
 * voted on; a leaderboard event is synced with progress and ended by its id. The debug calls move
 * bots and list the events, whose ids the bot calls ask for.
 */
namespace BackendHttp;

public sealed partial class BackendHttpClient
{
    public Task<StoryEventListResp> StoryEventListAsync(StoryEventListReq request) =>
        Send<StoryEventListResp>(ApiCall.Post("/v2/story_event/list").WithBody(request));

    public Task<StoryEventSyncResp> StoryEventSyncAsync(StoryEventSyncReq request) =>
        Send<StoryEventSyncResp>(ApiCall.Post("/v2/story_event/sync").WithBody(request));

    public Task<StoryEventVoteResp> StoryEventVoteAsync(StoryEventVoteReq request) =>
        Send<StoryEventVoteResp>(ApiCall.Post("/v2/story_event/vote").WithBody(request));

    public Task<StoryLbDebugProgressAllBotsResp> StoryLbDebugProgressAllBotsAsync(StoryLbDebugProgressAllBotsReq request) =>
        Send<StoryLbDebugProgressAllBotsResp>(ApiCall.Post("/v2/story_lb/debug/bots/progress/all").WithBody(request));

    public Task<StoryLbDebugProgressSingleBotResp> StoryLbDebugProgressSingleBotAsync(StoryLbDebugProgressSingleBotReq request) =>
        Send<StoryLbDebugProgressSingleBotResp>(ApiCall.Post("/v2/story_lb/debug/bots/progress/single").WithBody(request));

    /// <summary>
    /// Takes and returns types without Debug in their names, though its path lies under debug.
    /// </summary>
    public Task<StoryLbGetEventsResp> StoryLbDebugGetAllEventsAsync(StoryLbGetEventsReq request) =>
        Send<StoryLbGetEventsResp>(ApiCall.Post("/v2/story_lb/debug/events/get/all").WithBody(request));

    public Task<StoryLbEndResp> StoryLbEndAsync(StoryLbEndReq request) =>
        Send<StoryLbEndResp>(ApiCall.Post("/v2/story_lb/end").WithBody(request));

    public Task<StoryLbSyncResp> StoryLbSyncAsync(StoryLbSyncReq request) =>
        Send<StoryLbSyncResp>(ApiCall.Post("/v2/story_lb/sync").WithBody(request));
}
