/*
 * Keeps one group of offer buttons in step with its service. Derived classes subscribe to changes
 * and call UpdateLayout, which checks that the shop is open and then runs their PlaceShortcuts.
 * That method builds buttons through Add and Remove, which keep the list and the scene objects
 * together. Initialize must supply the container before the first layout.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Offers;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;
using Brimvale.UI.Offers;

namespace Brimvale.UI.FightPanel.Shortcuts;

/// <summary>One family of offers at home, once the shop is open. A kind without a template gets no button.</summary>
public abstract class AUIOffersShortcuts : Component
{
    protected readonly List<UIOfferShortcut> _shortcuts = [];
    protected UIShortcutsContainer _shortcutsContainer;
    protected OfferSale _sale;

    List<OfferTemplate> _shortcutPrefabs = [];
    IInstantiator _instantiator;
    ITutorialService _tutorial;
    IMainChapterService _chapters;
    /// <summary>
    /// True while PlaceShortcuts runs; a call that arrives then is dropped, not queued.
    /// </summary>
    bool _isUpdating;

    protected abstract EAnalyticsPlacementType Placement { get; }

    void Construct(IInstantiator instantiator, OfferSale sale, ITutorialService tutorial, IMainChapterService chapters) =>
        (_instantiator, _sale, _tutorial, _chapters) = (instantiator, sale, tutorial, chapters);

    public void Initialize(UIShortcutsContainer shortcutsContainer) => _shortcutsContainer = shortcutsContainer;

    public abstract void SubscribeEvents();

    public abstract void UnsubscribeEvents();

    /// <summary>
    /// The chapter being played counts: if the shop opens at chapter 4, three completed chapters
    /// are enough and two are not.
    /// </summary>
    public void UpdateLayout()
    {
        // Asking a service for its offers may make it announce a change.
        if (_isUpdating || _chapters.GetTopCompletedChapter() + 1 < _tutorial.GetChapterIndexForShop()) return;

        _isUpdating = true;
        try
        {
            PlaceShortcuts();
        }
        finally
        {
            _isUpdating = false;
        }
    }

    protected abstract void PlaceShortcuts();

    /// <summary>For offers that end: all buttons are made anew, as many as there is room for.</summary>
    protected void PlaceAnew<TOffer>(IEnumerable<TOffer> offers, Action<TOffer, EShortcutAlignment> place)
    {
        Remove(_ => true);
        // The copy keeps the loop on a fixed set of offers, even if placing a button changes the
        // service's list.
        foreach (var offer in offers.ToList())
        {
            // Asked again for each offer, since the button just added may have taken the last
            // place.
            if (!_shortcutsContainer.CanAddShortcut(out var edge)) return;
            place(offer, edge);
        }
    }

    protected void OpenPurchasePanel(IOfferServiceItem offer) => _sale.Open(offer, Placement);

    protected bool HasShortcut(EOfferType offerType) => _shortcuts.Exists(shortcut => shortcut.GetOfferType() == offerType);

    /// <summary>Null for a kind without a template.</summary>
    protected T? Add<T>(EOfferType offerType, EShortcutAlignment alignment) where T : UIOfferShortcut
    {
        if (OfferTemplate.Find(_shortcutPrefabs, offerType) is not { } row) return null;

        var shortcut = _instantiator.Instantiate<T>(row.Prefab, Object);
        // The kind must be set before the caller's Initialize, because showing the rewards may
        // depend on it.
        shortcut.SetOfferType(offerType);
        _shortcuts.Add(shortcut);
        _shortcutsContainer.AddShortcut(shortcut.Object, alignment);
        return shortcut;
    }

    protected void Remove(Predicate<UIOfferShortcut> isGone)
    {
        // Objects are destroyed while the list still holds them. The predicate then runs a second
        // time on the same shortcuts, so it must give the same answer after they are destroyed.
        _shortcuts.FindAll(isGone).ForEach(shortcut => shortcut.Object.DestroyNow());
        _shortcuts.RemoveAll(isGone);
    }
}
