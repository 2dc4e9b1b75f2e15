/*
 * Keeps the latest guild suggestions, search results, leaderboard and join requests, so that
 * screens can read them without waiting for the server. A fetch goes to the backend service, and
 * its answer replaces the matching list and then tells the listeners or the caller. Once the
 * backend is ready, a frame tick loads the first suggestions and the leaderboard. A failed fetch
 * leaves the old list in place.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Time;

namespace Brimvale.Features.Guilds;

public sealed class GuildExplorerService : IGuildExplorerService, IDisposable
{
    readonly IGuildExplorerBackendService _guildExplorerBackendService;
    readonly IGuildExplorerConfig _guildExplorerConfig;
    readonly IGuildErrorsService _guildErrorsService;
    readonly IDateTimeService _dateTimeService;

    /// <summary>
    /// These lists are replaced whole by each answer. The plain getters return the list itself, so
    /// a caller that changes it changes what others read.
    /// </summary>
    List<IGuildSummary> _cachedJoinedRequests = [];
    List<IGuildSummary> _cachedSuggestions = [];
    List<IGuildSummary> _cachedSearch = [];
    List<IGuildWithRank> _cachedLeaderboard = [];

    public GuildExplorerService(IGuildExplorerBackendService guildExplorerBackendService, IGuildExplorerConfig guildExplorerConfig,
        IGuildErrorsService guildErrorsService, IDateTimeService dateTimeService)
    {
        (_guildExplorerBackendService, _guildExplorerConfig) = (guildExplorerBackendService, guildExplorerConfig);
        (_guildErrorsService, _dateTimeService) = (guildErrorsService, dateTimeService);
        guildExplorerBackendService.OnPlayerJoinRequestReceived += guilds =>
        {
            _cachedJoinedRequests = guilds;
            // Join requests are part of GetSuggestedGuilds, so a change to them changes the
            // suggestions too.
            OnSuggestionsChanged?.Invoke();
        };
        dateTimeService.OnFrameTick += FetchWhenReady;
    }

    public event Action? OnSuggestionsChanged;
    public event Action? OnSearchChanged;

    public List<IGuildSummary> GetJoinedRequests() => _cachedJoinedRequests;
    public List<IGuildSummary> GetSearchedGuilds() => _cachedSearch;
    public List<IGuildWithRank> GetGuildLeaderboard() => _cachedLeaderboard;

    /// <summary>
    /// Join requests come first, and the first entry with an ID is kept. With A requested and B and
    /// A suggested, the result is A, B, with A taken from the requests.
    /// </summary>
    public List<IGuildSummary> GetSuggestedGuilds() =>
        [.. _cachedJoinedRequests.Concat(_cachedSuggestions).DistinctBy(guild => guild.GetID())];

    public void FetchGuildSuggestions(bool resetCursor, Action? onSuccess, Action? onFailure) =>
        _guildExplorerBackendService.GetSuggestions(_guildExplorerConfig.GetSuggestionAmount(), resetCursor, guilds =>
        {
            // Leaves out a guild that the player already belongs to. An answer with suggestions
            // raises OnSuggestionsChanged twice: once for its join requests and once here.
            _cachedSuggestions = guilds.FindAll(guild => guild.GetDetails().GetPlayerStatus() != PlayerStatus.MEMBER);
            OnSuggestionsChanged?.Invoke();
            onSuccess?.Invoke();
        }, onFailure);

    public void FetchGuildSearch(string name, Action? onSuccess, Action? onFailure)
    {
        // Without a connection nothing is sent, and the last search results stay as they were.
        if (!_guildErrorsService.InternetReachabilityCheck())
        {
            _guildErrorsService.FailWithErrorMessage(onFailure, GuildErrorCodes.NO_INTERNET);
            return;
        }

        _guildExplorerBackendService.Search(name, _guildExplorerConfig.GetSuggestionAmount(), guilds =>
        {
            _cachedSearch = guilds;
            OnSearchChanged?.Invoke();
            onSuccess?.Invoke();
        }, onFailure);
    }

    public void FetchGuildFromID(string guildID, Action<ITolvatGuild> onSuccess, Action? onFailure) =>
        _guildExplorerBackendService.GuildGetFromID(guildID, onSuccess, onFailure);

    /// <summary>
    /// No event is raised for the leaderboard, so a caller that wants to know when it has changed
    /// must pass onSuccess.
    /// </summary>
    public void FetchGuildLeaderboard(Action? onSuccess, Action? onFailure) =>
        _guildExplorerBackendService.LeaderboardGet(guilds =>
        {
            _cachedLeaderboard = guilds;
            onSuccess?.Invoke();
        }, onFailure);

    /// <summary>
    /// Takes no callbacks, because the result arrives through OnPlayerJoinRequestReceived.
    /// </summary>
    public void FetchJoinedRequests() => _guildExplorerBackendService.GetUserJoinRequests(null, null);

    public void CancelJoinRequest(string guildID, Action? onSuccess = null, Action? onFailure = null) =>
        _guildExplorerBackendService.CancelJoinRequest(guildID, onSuccess, onFailure);

    public void Dispose() => _dateTimeService.OnFrameTick -= FetchWhenReady;

    void FetchWhenReady()
    {
        if (!_guildExplorerBackendService.IsInitialised()) return;
        // Detached before the fetches, so they run once and not on each frame. A failure here
        // isn't tried again by this method.
        _dateTimeService.OnFrameTick -= FetchWhenReady;
        FetchGuildSuggestions(resetCursor: true, null, null);
        FetchGuildLeaderboard(null, null);
    }
}
