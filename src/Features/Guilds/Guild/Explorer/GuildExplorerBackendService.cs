/*
 * Asks the server for guild suggestions, searches, single guilds, the leaderboard and the player's
 * join requests. The methods go through Call, giving it the request, a handler for the answer and
 * what to do on failure. The handlers turn the server's types into the game's interfaces before
 * passing them on. Join requests also come along with suggestions and cancellations, so they are
 * published through one event, whichever call brought them.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Players;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Guilds;

/// <summary>The server's calls by which guilds are found.</summary>
public interface IGuildExplorerBackendService
{
    /// <summary>The guilds that the player has asked to join.</summary>
    event Action<List<IGuildSummary>>? OnPlayerJoinRequestReceived;

    void GetSuggestions(int quantity, bool resetCursor, Action<List<IGuildSummary>> onSuccess, Action? onFailure);
    void Search(string name, int amount, Action<List<IGuildSummary>> onSuccess, Action? onFailure);
    void GuildGetFromID(string guildID, Action<ITolvatGuild> onSuccess, Action? onFailure);
    void GetUserJoinRequests(Action? onSuccess, Action? onFailure);
    void CancelJoinRequest(string guildID, Action? onSuccess, Action? onFailure);
    void LeaderboardGet(Action<List<IGuildWithRank>> onSuccess, Action? onFailure);

    /// <summary>The server can be asked.</summary>
    bool IsInitialised();
}

public sealed class GuildExplorerBackendService(IGuildErrorsService guildErrorsService, IUserInfoService users,
    BackendServer? backendServer = null) : GuildServerCalls(guildErrorsService, backendServer), IGuildExplorerBackendService
{
    public const int MIN_LEADERBOARD_INDEX = 0;
    public const int MAX_LEADERBOARD_INDEX = 100;

    readonly IGuildErrorsService _guildErrorsService = guildErrorsService;
    readonly BackendServer? _backendServer = backendServer;
    /// <summary>
    /// Where the next page of suggestions begins, as the last answer gave it. The whole service
    /// shares it, so one caller's fetch moves the page for the others.
    /// </summary>
    string _nextSuggestionCursor = "";

    public event Action<List<IGuildSummary>>? OnPlayerJoinRequestReceived;

    /// <summary>
    /// False both when there is no server and when it is offline.
    /// </summary>
    public bool IsInitialised() => _backendServer?.IsOnline == true;

    public void GetSuggestions(int quantity, bool resetCursor, Action<List<IGuildSummary>> onSuccess, Action? onFailure)
    {
        // Must come before the request is built, since that copies the cursor.
        if (resetCursor) _nextSuggestionCursor = "";
        var request = new GuildGetSuggestionsReq { Limit = quantity, Cursor = _nextSuggestionCursor };
        Call(client => client.GuildGetSuggestionsAsync(request), answer =>
        {
            _nextSuggestionCursor = answer.NextCursor ?? "";
            // Raised before onSuccess, so that the join requests are already up to date when the
            // caller handles the new suggestions.
            OnPlayerJoinRequestReceived?.Invoke(Read(answer.PendingJoinRequests));
            onSuccess(Read(answer.Guilds));
        }, "Failed to get suggestions", onFailure, displayError: false);
    }

    public void Search(string name, int amount, Action<List<IGuildSummary>> onSuccess, Action? onFailure) =>
        Call(client => client.GuildSearchAsync(new() { Search = name, Limit = amount }), answer => onSuccess(Read(answer.Guilds)),
            "Failed to search for guild", onFailure, displayError: true);

    public void GuildGetFromID(string guildID, Action<ITolvatGuild> onSuccess, Action? onFailure) =>
        Call(client => client.GuildGetAsync(new() { GuildId = guildID }), answer =>
        {
            // The call can succeed and still bring no guild. That counts as a failure, so
            // onSuccess never receives null.
            if (answer.Guild is { } guild) onSuccess(new TolvatGuild(guild, users));
            else _guildErrorsService.FailWithErrorMessage(onFailure, GuildErrorCodes.FAILURE);
        }, "Failed to get guild", onFailure, displayError: true);

    public void GetUserJoinRequests(Action? onSuccess, Action? onFailure) =>
        Call(client => client.GuildGetUserJoinRequestsAsync(new()), answer =>
        {
            OnPlayerJoinRequestReceived?.Invoke(Read(answer.PendingJoinRequestGuilds));
            onSuccess?.Invoke();
        }, "Failed to get user join request", onFailure, displayError: false);

    public void CancelJoinRequest(string guildID, Action? onSuccess, Action? onFailure) =>
        Call(client => client.GuildCancelJoinRequestAsync(new() { GuildId = guildID }), answer =>
        {
            // Published whatever the status says, so listeners get the server's list even when the
            // cancellation didn't succeed. The status then decides between onSuccess and
            // onFailure.
            OnPlayerJoinRequestReceived?.Invoke(Read(answer.PendingRequests));
            Finish(answer.Status, GuildCancelJoinRequestStatus.SUCCESS, onSuccess, onFailure);
        }, "Failed to cancel join request", onFailure, displayError: true);

    public void LeaderboardGet(Action<List<IGuildWithRank>> onSuccess, Action? onFailure)
    {
        var request = new GuildLeaderboardGetReq
        {
            Pagination = new() { MinRank = MIN_LEADERBOARD_INDEX, MaxRank = MAX_LEADERBOARD_INDEX },
            Type = GuildLeaderboardType.GLOBAL,
        };
        Call(client => client.GuildLeaderboardGetAsync(request), answer =>
        {
            // An empty leaderboard counts as a failure, so GuildExplorerService keeps the one it
            // had. The count decides this, not the list: a count of 3 with a null list still gives
            // onSuccess an empty list.
            if (answer.GuildsCount < 1) onFailure?.Invoke();
            else onSuccess([.. (answer.Guilds ?? []).Select(guild => new TolvatGuildWithRank(guild))]);
        }, "Failed to get league leaderboard", onFailure, displayError: false);
    }

    /// <summary>
    /// A null list becomes an empty one, and OfType drops null entries, so a list of one guild and
    /// one null gives a single summary.
    /// </summary>
    static List<IGuildSummary> Read(List<GuildSummary>? guilds) =>
        [.. (guilds ?? []).OfType<GuildSummary>().Select(guild => new TolvatGuildSummary(guild))];
}
