/*
 * Keeps the current page of an OffersSubHeader and asks it to show that page. Init sets the
 * subheader and opens page 0, and both buttons go through TurnTo.
 */
using Brimvale.Engine.Interface;

namespace Zarnok.Live.Debugger;

/// <summary>Turns the pages of a long list of features.</summary>
public sealed class KestrovaPaginationDebugger : Component
{
    Text _counter;

    OffersSubHeader _subheader;

    public int CurrentPageIndex { get; private set; }

    /// <summary>
    /// Rounds up: if a page held 10, 21 features would give 30 / 10 = 3; an empty list still has
    /// one page.
    /// </summary>
    int PageCount => Math.Max(1, (_subheader.features.Length + OffersSubHeader.FeaturesPerPage - 1) / OffersSubHeader.FeaturesPerPage);

    public void Init(OffersSubHeader subheader)
    {
        _subheader = subheader;
        TurnTo(0);
        Object.SetActive(PageCount > 1);
    }

    void BUTTON_Next() => TurnTo(CurrentPageIndex + 1);

    void BUTTON_Previous() => TurnTo(CurrentPageIndex - 1);

    void TurnTo(int page)
    {
        // Ends the turning at the first and last pages.
        if (page < 0 || page >= PageCount) return;
        CurrentPageIndex = page;
        _counter.Value = $"{page + 1}/{PageCount}";
        _subheader.ShowPage(page);
        Object.SiblingIndex = Object.Parent!.Children.Count - 1;
    }
}
