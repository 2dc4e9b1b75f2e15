/*
 * Fills in the season's label and timer and keeps one badge per league in a scroll that rests on
 * one at a time. Showing it or receiving new server data runs InitializeVisuals, which ends by
 * scrolling to the player's league. When the scroll snaps, OnLeagueShown sets the arrows and
 * passes the news on through OnShowedLeagueChange.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>The season, the time that is left of it, and the leagues' badges, of which it shows one at a time.</summary>
public sealed class UIPantheonSeasonPreview : Component
{
    Text _seasonLabel;
    StringWithTranslation _seasonTextTemplate = "league.season";
    UITimerDisplay _timerDisplay;
    StepScrollRect _leagues;

    // Where only the player's own league is shown there are none.
    SceneObject? _leftArrow, _rightArrow;

    IPantheonSeasonService _season;

    /// <summary>Another league has come to rest in the middle.</summary>
    public event Action? OnShowedLeagueChange;

    public int SelectedLeagueIndex => _leagues.CurrentIndex;

    void Construct(IPantheonSeasonService season) => _season = season;

    /// <summary>Begins at the player's league.</summary>
    public void OnShowStart() => InitializeVisuals();

    public void ScrollToLeagueIndex(int index, bool animated)
    {
        if (_season.AllLeagueItems.Count == 0) return;
        if (animated) _leagues.SnapToIndexTween(index);
        else _leagues.SetScrollPositionToIndexImmediate(index);
    }

    protected override void OnCreated() => _leagues.OnSnappedToIndex += OnLeagueShown;

    /// <summary>
    /// Listens only while enabled. Changes missed in between are caught up by OnShowStart, which
    /// reads the service afresh.
    /// </summary>
    protected override void OnEnabled() => _season.OnServerDataChanged += InitializeVisuals;

    protected override void OnDisabled() => _season.OnServerDataChanged -= InitializeVisuals;

    void InitializeVisuals()
    {
        _seasonLabel.SetKey(_seasonTextTemplate.Key, _season.SeasonId);
        _timerDisplay.SetNegativeString("");
        _timerDisplay.SetEndTime(_season.SeasonEndDate, isServerTime: true);
        ShowLeagues();
    }

    void ShowLeagues()
    {
        var leagues = _season.AllLeagueItems;
        // Builds the badges when there are none, or when more exist than leagues. With five of
        // each, item 0 exists and item 5 does not, so the views are reused.
        if (_leagues.GetItem<UIPantheonLeagueItemView>(0) == null || _leagues.GetItem<UIPantheonLeagueItemView>(leagues.Count) != null)
            _leagues.SetItemCount(leagues.Count);
        foreach (var (index, league) in leagues.Index()) _leagues.GetItem<UIPantheonLeagueItemView>(index)?.UpdateLeagueData(league);
        // A negative index, where the player has no league in the list, begins at the first badge.
        ScrollToLeagueIndex(Math.Max(0, _season.GetCurrentLeagueIndex()), animated: false);
    }

    void OnLeagueShown(int index)
    {
        // Of five leagues, index 0 hides the left arrow and index 4 the right one.
        _leftArrow?.SetActive(index > 0);
        _rightArrow?.SetActive(index < _season.AllLeagueItems.Count - 1);
        OnShowedLeagueChange?.Invoke();
    }

    void BUTTON_LeagueLeftArrow() => Browse(-1);

    void BUTTON_LeagueRightArrow() => Browse(1);

    void Browse(int step)
    {
        // A press during a scroll is dropped. The index is not clamped here, so it relies on the
        // arrows being hidden at the ends.
        if (!_leagues.IsMoving) ScrollToLeagueIndex(SelectedLeagueIndex + step, animated: true);
    }
}
