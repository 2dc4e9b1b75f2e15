/*
 * Holds the state and the purchase button that perk pages share, while subclasses supply the
 * layout and the origin point. Initialize picks a perk and calls SelectPerkItem, which stores it
 * and calls Refresh, which ends in UpdateLayout. Refresh can also be called alone when only the
 * perk's state has changed.
 */
using System.Numerics;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

/// <summary>What every page has: the selected perk's name and sentence, and its price until it is learned.</summary>
public abstract class AUIHeroPerkSection : Component, IUIHeroPerkSection
{
    protected Text _perkNameText, _perkDescriptionText;
    protected ILocalizationService _texts;

    UIButton _purchaseButton;
    SceneObject _learned;
    IHeroPerkServiceItem? _selected;
    Action<IHeroPerkServiceItem, Vector2> _onPurchaseClick;

    /// <summary>Where the selected perk is seen.</summary>
    protected abstract Vector2 Origin { get; }

    void Construct(ILocalizationService texts) => _texts = texts;

    public abstract EHeroPerkType GetPerkType();

    public virtual void Initialize(IReadOnlyList<IHeroPerkServiceItem> perkServiceItems,
        Action<IHeroPerkServiceItem, Vector2> onPurchaseClick, Action<IHeroPerkServiceItem> onPerkItemClicked)
    {
        _onPurchaseClick = onPurchaseClick;
        // The equipped perk comes first, else the first in the list. An empty list leaves null,
        // and the page hides itself even if it was made visible just before.
        _selected = perkServiceItems.FirstOrDefault(perk => perk.IsEquipped()) ?? perkServiceItems.FirstOrDefault();
        if (_selected == null) SetVisible(false);
        else SelectPerkItem(_selected);
    }

    public void SetVisible(bool isVisible) => Object.SetActive(isVisible);

    /// <summary>
    /// Overrides must call this base method, or the button and Refresh keep working on the previous
    /// perk.
    /// </summary>
    public virtual void SelectPerkItem(IHeroPerkServiceItem perk)
    {
        _selected = perk;
        Refresh();
    }

    public void Refresh()
    {
        if (_selected is not { } perk) return;

        _learned.SetActive(perk.IsAcquired());
        _purchaseButton.Object.SetActive(!perk.IsAcquired());
        _purchaseButton.Dimmed = !perk.CanBeLearnedNow();
        // The required level is passed to both texts, though the choice depends only on IsLocked.
        _purchaseButton.Value = _texts.GetTranslation(perk.IsLocked() ? "perks.tooSoon" : "perks.learn", perk.GetRequiredLevel());
        _purchaseButton.Detail = perk.GetHeroTokensCostInfo().GetPaintedText();
        UpdateLayout(perk);
    }

    protected abstract void UpdateLayout(IHeroPerkServiceItem selected);

    /// <summary>
    /// The selection is non-null here as long as Initialize was given at least one perk.
    /// </summary>
    protected void BUTTON_OnPurchaseClick() => _onPurchaseClick(_selected!, Origin);
}
