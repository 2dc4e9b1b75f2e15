/*
 * Shows the cached leaderboard at once, asks the server for a newer one, and lets a search take
 * over the rows until it is reset. Answers are stored in _currentRanked or _currentSearch, and
 * Refresh picks between them by whether _currentSearchString is empty, so those fields must be set
 * before it is called. _isAsking only decides whether an empty list reads as loading or as no
 * result. Search results come through OnSearchChanged, which is subscribed from the start of
 * showing to the start of hiding.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Guilds;

/// <summary>The guilds' ranking, and a search that says where a guild stands in it.</summary>
public sealed class UIGuildsLeaderboardPopup : UIPanel, IUIGuildsLeaderboardPopup
{
    /// <summary>Seconds between two questions to the server.</summary>
    const float SEARCH_DELAY = 1;

    RecycledList _list;
    Template _uiGuildWithRankItem;
    TextField _searchInputField;
    UIListNotice _emptySearchText;
    SceneObject _aloneNotice;

    IInstantiator _instantiator;
    IGuildExplorerService _guildExplorerService;
    IGuildErrorsService _guildErrorsService;

    UIGuildsWithRankScroller _guildsWithRankScroller;
    double _nextSearchTime;
    string _currentSearchString = "";
    List<IGuildWithRank> _currentSearch = [];
    List<IGuildWithRank> _currentRanked = [];
    bool _isAsking;

    void Construct(IInstantiator instantiator, IGuildExplorerService guildExplorerService, IGuildErrorsService guildErrorsService) =>
        (_instantiator, _guildExplorerService, _guildErrorsService) = (instantiator, guildExplorerService, guildErrorsService);

    public override void OnPanelCreated() =>
        _guildsWithRankScroller = new UIGuildsWithRankScroller(_list, _uiGuildWithRankItem, _instantiator);

    public override void OnShowStart()
    {
        _guildExplorerService.OnSearchChanged += OnSearchChanged;
        _currentRanked = _guildExplorerService.GetGuildLeaderboard();
        // With nothing cached the empty list has to read as loading until the fetch below answers.
        _isAsking = _currentRanked.Count == 0;
        Refresh();

        // Guilds rise and are founded while somebody plays.
        _guildExplorerService.FetchGuildLeaderboard(OnLeaderboardReceived, OnLeaderboardMissing);
    }

    protected override void OnHideStart() => _guildExplorerService.OnSearchChanged -= OnSearchChanged;

    void OnLeaderboardReceived()
    {
        if (IsDestroyed) return;
        _currentRanked = _guildExplorerService.GetGuildLeaderboard();
        // During a search the new ranking is only stored: the rows and _isAsking belong to the
        // search, and BUTTON_Reset shows the stored ranking later.
        if (_currentSearchString != "") return;
        _isAsking = false;
        if (_currentRanked.Count > 0) Refresh();
        else OnLeaderboardMissing();
    }

    void OnLeaderboardMissing()
    {
        // A failed fetch matters only when there is no ranking at all; with cached rows the player
        // keeps those and sees no error.
        if (IsDestroyed || _currentRanked.Count > 0) return;
        Close();
        _guildErrorsService.DisplayErrorMessage(
            _guildErrorsService.InternetReachabilityCheck() ? GuildErrorCodes.NO_LEADERBOARD : GuildErrorCodes.NO_INTERNET);
    }

    void OnSearchChanged()
    {
        // A lookup gives an empty sequence for an id it lacks, so guilds outside the leaderboard
        // need no separate check below.
        var ranks = _currentRanked.ToLookup(guild => guild.GetGuildSummary().GetID(), guild => guild.GetRank());
        // Guilds without a known rank get int.MaxValue and so sort last: found guilds with ranks
        // 7, none and 2 are listed as 2, 7, none.
        _currentSearch =
        [
            .. _guildExplorerService.GetSearchedGuilds()
                .Select(guild => new UIGuildWithRank(guild, ranks[guild.GetID()].FirstOrDefault(int.MaxValue)))
                .OrderBy(guild => guild.GetRank()),
        ];
        _isAsking = false;
        Refresh();
    }

    void Refresh()
    {
        var isSearch = _currentSearchString != "";
        var shown = isSearch ? _currentSearch : _currentRanked;
        _guildsWithRankScroller.KeepPlaceAndUpdateItems(shown);
        _aloneNotice.SetActive(!isSearch && shown.Count == 1);
        if (shown.Count > 0) _emptySearchText.Hide();
        else if (_isAsking) _emptySearchText.ShowLoading();
        else _emptySearchText.ShowEmpty("guild.search.empty");
    }

    void OnSearchFailed()
    {
        // The failure can arrive after a reset, when the leaderboard is on show again and must not
        // be covered by the notice.
        if (IsDestroyed || _currentSearchString == "") return;
        _isAsking = false;
        Refresh();
        // Has to follow Refresh, which sets the same notice itself.
        _emptySearchText.ShowCutOff();
    }

    void BUTTON_Search()
    {
        // A press within the delay is dropped, not queued: after a search at 10.0 one at 10.4 does
        // nothing, and one at 11.0 goes through.
        if (Clock.RealTime < _nextSearchTime) return;
        _nextSearchTime = Clock.RealTime + SEARCH_DELAY;
        _currentSearchString = _searchInputField.Value.Trim();
        // Old results would otherwise stand under the new words; emptied, the list shows the
        // loading notice instead.
        _currentSearch = [];
        _isAsking = _currentSearchString != "";
        _list.Offset = 0;
        Refresh();
        // Success needs no callback, because the results arrive through OnSearchChanged. Blank
        // words ask nothing and bring the leaderboard back.
        if (_isAsking) _guildExplorerService.FetchGuildSearch(_currentSearchString, onSuccess: null, OnSearchFailed);
    }

    void BUTTON_Reset()
    {
        _currentSearchString = _searchInputField.Value = "";
        _isAsking = false;
        _list.Offset = 0;
        Refresh();
    }

    void INPUT_Submitted(string words) => BUTTON_Search();

    sealed class UIGuildWithRank(IGuildSummary guildSummary, int rank) : IGuildWithRank
    {
        public IGuildSummary GetGuildSummary() => guildSummary;
        public int GetRank() => rank;
    }
}
