/*
 * Shows suggested guilds or, once words have been searched for, the guilds found, and sends a
 * player who already has a guild on to the hub. The explorer service holds the results: fetches go
 * out from here, its events bring the new lists, and the success and failure callbacks only record
 * how the question ended. Refresh draws everything from that state, so each change of list,
 * answer, search words or filter ends in a call to it. _currentSearchString decides which of the
 * two lists and answers counts.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Guilds;

/// <summary>Where a player without a guild looks for one, or founds their own.</summary>
public sealed class UIGuildExplorerScreen : UIPanel<UIGuildExplorerScreenData>, IUIGuildExplorerScreen
{
    /// <summary>Seconds between two questions to the server.</summary>
    const float SEARCH_DELAY = 1;

    /// <summary>
    /// How the last question ended, which tells an empty list that is still loading from one that
    /// is truly empty or that could not be fetched. Suggestions and search each keep their own.
    /// </summary>
    enum Answer { Asked, Given, Missing }

    UIGuildsList _uiGuildsList;
    TextField _searchInputField;
    Toggle _excludeInaccessibleToggle;
    UIListNotice _emptySearch;

    IGuildService _guilds;
    IGuildPanelHandler _panels;
    IGuildExplorerService _explorer;
    IPlayerInfoService _player;

    /// <summary>
    /// Earliest real time at which search or reroll may ask again; both share it through MayAskNow.
    /// </summary>
    double _nextSearchTime;
    string _currentSearchString = "";

    /// <summary>This screen comes back before the onboarding has hidden and counts as seen.</summary>
    bool _hasOpenedOnboarding;

    /// <summary>
    /// Number of open join requests when last looked at. OnSuggestionsChanged compares against it
    /// to notice that one has gone.
    /// </summary>
    int _askedGuilds;
    List<IGuildSummary> _currentSearch = [];
    List<IGuildSummary> _currentSuggestions = [];
    Answer _searchAnswer = Answer.Given;
    Answer _suggestionsAnswer = Answer.Given;

    void Construct(IGuildService guilds, IGuildPanelHandler panels, IGuildExplorerService explorer, IPlayerInfoService player) =>
        (_guilds, _panels, _explorer, _player) = (guilds, panels, explorer, player);

    public override void OnShowStart()
    {
        // Leaves before any handler is added, so a player with a guild never has this screen
        // listening behind the hub.
        if (_guilds.HasGuild())
        {
            GoToHub();
            return;
        }

        _excludeInaccessibleToggle.SetQuietly(false);
        _currentSuggestions = _explorer.GetSuggestedGuilds();
        _askedGuilds = _explorer.GetJoinedRequests().Count;
        _guilds.OnGuildChanged += OnGuildChanged;
        _explorer.OnSuggestionsChanged += OnSuggestionsChanged;
        _explorer.OnSearchChanged += OnSearchChanged;

        // Others may have founded guilds since the game began, and the player may be back from asking to join one.
        if (_currentSuggestions.Count == 0) FetchSuggestions(resetCursor: true);
        else _explorer.FetchJoinedRequests();
        // Comes after the fetch, which has set the answer to Asked by then, so an empty list shows
        // as loading and not as "no guilds".
        Refresh();
        if (!_hasOpenedOnboarding && !_guilds.GetOnboardingSeen())
        {
            _hasOpenedOnboarding = true;
            BUTTON_Info().LogFailure();
        }

        _guilds.SetLastViewAsNow(GuildLastViewEnum.GUILD_SEARCH);
    }

    protected override void OnHideStart()
    {
        _guilds.OnGuildChanged -= OnGuildChanged;
        _explorer.OnSuggestionsChanged -= OnSuggestionsChanged;
        _explorer.OnSearchChanged -= OnSearchChanged;
    }

    void OnGuildChanged()
    {
        if (_guilds.HasGuild()) GoToHub();
    }

    void OnSuggestionsChanged()
    {
        _currentSuggestions = _explorer.GetSuggestedGuilds();
        Refresh();

        // Who has been answered may have been let in.
        var asked = _explorer.GetJoinedRequests().Count;
        // Going from 3 open requests to 2 means one was answered, so it is worth asking whether
        // the player is in. A rise to 4 is only remembered.
        if (asked < _askedGuilds) _panels.AskWhetherAccepted();
        _askedGuilds = asked;
    }

    void OnSearchChanged()
    {
        _currentSearch = _explorer.GetSearchedGuilds();
        Refresh();
    }

    void GoToHub()
    {
        Close();
        // The handler can be null although HasGuild was true; then the screen just closes.
        if (_guilds.GetPlayerGuildHandler() is { } guild) _panels.OpenHUBScreen(guild).LogFailure();
    }

    void Refresh()
    {
        var isSearch = _currentSearchString != "";
        var all = isSearch ? _currentSearch : _currentSuggestions;
        // The filter holds for suggestions only. Who searches by name also sees guilds that are
        // full or closed.
        var shown = !isSearch && _excludeInaccessibleToggle.IsOn ? ExcludeInaccessibleList(all) : all;
        _uiGuildsList.Refresh(shown);

        var answer = isSearch ? _searchAnswer : _suggestionsAnswer;
        // The notice appears only over an empty list, so guilds that are already there stay
        // visible while new ones are being asked for.
        if (shown.Count > 0) _emptySearch.Hide();
        else if (answer == Answer.Asked) _emptySearch.ShowLoading();
        else if (answer == Answer.Missing) _emptySearch.ShowCutOff();
        else _emptySearch.ShowEmpty(isSearch ? "guild.search.empty" : all.Count > 0 ? "guild.explorer.filtered" : "guild.explorer.empty");
    }

    /// <summary>Leaves those that would let the player in at once.</summary>
    List<IGuildSummary> ExcludeInaccessibleList(List<IGuildSummary> guilds) => guilds.FindAll(guild =>
    {
        var details = guild.GetDetails();
        var settings = details.GetJoiningSettings();
        // All five must hold. The level may equal the minimum, but a guild with 30 members and
        // room for 30 is left out.
        return !details.GetPlayerBanData().GetTempBan()
            && settings.GetJoiningPolicy() == GuildJoiningPolicy.OPEN
            && !details.GetPlayerBanData().GetUserBanned()
            && _player.GetPlayerLevel() >= settings.GetRequirements().GetMinLevel()
            && details.GetMembersCount() < details.GetGuildInfo().GetCapacity();
    });

    void FetchSuggestions(bool resetCursor)
    {
        _suggestionsAnswer = Answer.Asked;
        _explorer.FetchGuildSuggestions(resetCursor, () => Settle(ref _suggestionsAnswer, Answer.Given),
            () => Settle(ref _suggestionsAnswer, Answer.Missing));
    }

    /// <summary>
    /// Takes the field by reference so that one method serves both questions. The answer is kept
    /// even when the screen is gone; only the drawing is skipped.
    /// </summary>
    void Settle(ref Answer question, Answer answer)
    {
        question = answer;
        if (!IsDestroyed) Refresh();
    }

    /// <summary>
    /// Permits and books in one step, so call it once per click. Asked at 10.0 it returns true and
    /// sets the next time to 11.0; at 10.4 it returns false and leaves 11.0 as it is.
    /// </summary>
    bool MayAskNow()
    {
        if (Clock.RealTime < _nextSearchTime) return false;
        _nextSearchTime = Clock.RealTime + SEARCH_DELAY;
        return true;
    }

    Task BUTTON_Info() => _panels.OpenOnboardingScreen();
    Task BUTTON_Create() => _panels.OpenGuildCreatePopup();
    void BUTTON_AutoJoin() => _panels.AskAutoJoinGuild(() => _panels.OpenGuildJoinedConfirmPopup().LogFailure());
    void BUTTON_ToggleICanJoin() => Refresh();

    /// <summary>The line beside the box ticks it too.</summary>
    void BUTTON_Filter()
    {
        _excludeInaccessibleToggle.SetQuietly(!_excludeInaccessibleToggle.IsOn);
        Refresh();
    }

    void BUTTON_Reroll()
    {
        if (!MayAskNow()) return;
        // Both the box and the remembered words are emptied, since Refresh goes by the remembered
        // ones and would otherwise keep showing the search.
        _searchInputField.Value = "";
        _currentSearchString = "";
        FetchSuggestions(resetCursor: false);
        Refresh();
    }

    void BUTTON_Search()
    {
        if (!MayAskNow()) return;
        // Words are taken over only here, so typing alone does not change the list. Blank input
        // becomes "" and brings the suggestions back without a question to the server.
        _currentSearchString = _searchInputField.Value.Trim();
        // Drops the guilds found for the earlier words, so that they do not stand under the new
        // ones while the answer is awaited.
        _currentSearch = [];
        if (_currentSearchString != "")
        {
            _searchAnswer = Answer.Asked;
            _explorer.FetchGuildSearch(_currentSearchString, () => Settle(ref _searchAnswer, Answer.Given),
                () => Settle(ref _searchAnswer, Answer.Missing));
        }

        Refresh();
    }

    void INPUT_Submitted(string words) => BUTTON_Search();
}
