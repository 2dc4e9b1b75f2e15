/*
 * Draws the cheat pages as a row of title buttons above the rows of the page that is shown. Fill
 * rebuilds those rows from fresh GetCheats calls, and runs on opening, on turning the page and
 * after each cheat. A routine also compares the current values with the drawn ones twice a second
 * and refills when they differ. All of this goes by _shown, an index into the sorted pages.
 */
using System.Collections;
using Brimvale.Common.Features.BuildInfo;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.MainMenuCheats;

/// <summary>Shows every page of cheats that a feature has bound, one at a time.</summary>
public sealed class MainMenuCheatsInBuildPanel : UIPanel<CheatsPanelData>, IMainMenuCheatsInBuildPanel
{
    SceneObject _titles;
    SceneObject _rows;
    ScrollView _list;
    Template<UIButton> _titleButton;
    Template<UICheatRow> _row;

    readonly List<UIButton> _titleButtons = [];
    List<IGrouping<string, ICheatPage>> _pages;
    IInstantiator _instantiator;
    IBuildInfoService _buildInfo;
    int _shown;
    string _shownValues;

    /// <summary>
    /// Pages with the same title share one button and their cheats are listed together. Sorting by
    /// title keeps the order of the buttons independent of the order of binding.
    /// </summary>
    void Construct(IReadOnlyList<ICheatPage> pages, IInstantiator instantiator, IBuildInfoService buildInfo) =>
        (_pages, _instantiator, _buildInfo) = ([.. pages.GroupBy(page => page.Title).OrderBy(page => page.Key)], instantiator, buildInfo);

    public override void OnPanelCreated()
    {
        foreach (var (index, page) in _pages.Index())
        {
            var button = _instantiator.Instantiate(_titleButton, _titles);
            button.Value = page.Key;
            button.Click += () => TurnTo(index);
            _titleButtons.Add(button);
        }
    }

    // Whoever opens it without a wish finds the page that was last read.
    public override void OnShowStart()
    {
        // A missing or unknown wish gives -1, which fails the pattern and leaves _shown alone.
        if (_pages.FindIndex(page => page.Key == _panelData?.Page) is >= 0 and var page) _shown = page;
        // Cleared so that this wish doesn't decide the next opening, too.
        _panelData = null!;
        Fill();
        StartRoutine(FollowChanges());
    }

    void TurnTo(int page)
    {
        _shown = page;
        _list.Offset = 0;
        Fill();
    }

    void Fill()
    {
        foreach (var button in _titleButtons) button.Style = button == _titleButtons[_shown] ? ButtonStyle.Positive : ButtonStyle.Secondary;
        // The list is copied because destroying rows changes the children being walked through.
        foreach (var row in _rows.Children.ToList())
        {
            row.SetActive(false);
            row.Destroy();
        }
        var cheats = GetCheats();
        // Taken from the very list that is drawn, so FollowChanges compares against what is on
        // screen.
        _shownValues = string.Concat(cheats);
        foreach (var cheat in cheats) _instantiator.Instantiate(_row, _rows).Show(cheat, Use);
    }

    /// <summary>
    /// A choice without options is left out, such as the prepared saves when there are none.
    /// </summary>
    List<Cheat> GetCheats() =>
        [.. _pages[_shown].SelectMany(page => page.GetCheats()).Where(cheat => cheat is not CheatChoice { Options: [] })];

    // A cheat may go on after its click, as the players that join an event one by one. What is being pressed or typed stays.
    IEnumerator FollowChanges()
    {
        while (true)
        {
            yield return Wait.RealSeconds(0.5f);
            if (World.Input.IsPressed || _rows.Children.Any(row => row.GetComponent<UICheatRow>()!.IsBeingTyped)) continue;
            if (string.Concat(GetCheats()) != _shownValues) Fill();
        }
    }

    void Use(Action cheat)
    {
        _buildInfo.UsedDebug();
        Log.Guard(cheat);
        Fill();
    }
}
