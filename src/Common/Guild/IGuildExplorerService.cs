namespace Brimvale.Common.Guild;

/// <summary>Finds guilds other than the player's own.</summary>
public interface IGuildExplorerService
{
    /// <summary>The suggestions, or the player's pending applications, have changed.</summary>
    event Action? OnSuggestionsChanged;

    event Action? OnSearchChanged;

    /// <param name="resetCursor">Starts from the first page; otherwise the next one comes.</param>
    void FetchGuildSuggestions(bool resetCursor, Action? onSuccess, Action? onFailure);

    void FetchGuildSearch(string name, Action? onSuccess, Action? onFailure);
    void FetchGuildFromID(string guildID, Action<ITolvatGuild> onSuccess, Action? onFailure);

    /// <summary>Fails also for a ranking in which nobody stands yet.</summary>
    void FetchGuildLeaderboard(Action? onSuccess, Action? onFailure);

    /// <summary>Asks which of the player's applications are still open.</summary>
    void FetchJoinedRequests();

    void CancelJoinRequest(string guildID, Action? onSuccess = null, Action? onFailure = null);

    /// <summary>The guilds that the player has asked to join.</summary>
    List<IGuildSummary> GetJoinedRequests();

    /// <summary>Those that the player has asked to join come first.</summary>
    List<IGuildSummary> GetSuggestedGuilds();

    List<IGuildSummary> GetSearchedGuilds();
    List<IGuildWithRank> GetGuildLeaderboard();
}
