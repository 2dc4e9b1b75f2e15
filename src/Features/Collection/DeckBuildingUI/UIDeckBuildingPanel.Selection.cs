/*
 * Handles swapping cards on the customization tab. A click on a filled slot sets _selectedSlot,
 * and the equip button of a spare card sets _cardToEquip; the click that brings the other half
 * calls Equip. Other clicks go through OnCancelClicked first, so an old choice does not linger.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.DeckBuilding;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.DeckBuilding;

// A change takes a slot and a spare card, chosen in either order.
public sealed partial class UIDeckBuildingPanel
{
    /// <summary>
    /// Rows 0 and 1 are the hero and the buttons. Row 3 is the spare heading, so SlotsRowIndex + 2
    /// is the first row of spare cards.
    /// </summary>
    const int SlotsRowIndex = 2;

    UIDeckBuildingWidget _widgetForDeck;
    UIDeckBuildingWidget _widgetForList;
    Text _hint;
    string _equipSound;

    int? _selectedSlot;
    ICardUpgradeServiceItem? _cardToEquip;

    void OnCardClicked(SpareCardItem item)
    {
        var card = item.View.Card;
        var isSpare = _deckBuilding.GetCardStatus(card.DefinitionId, HeroId) == CardStatus.Purchased;
        if (_selectedSlot is { } slot && isSpare)
        {
            Equip(card, slot);
            return;
        }

        // Comes before the widget and the hint are set, since it hides both.
        OnCancelClicked();
        _widgetForList.SetData(item.View, OpenCard, OnCancelClicked, isSpare ? () => OnWidgetEquipClicked(card) : null);
        if (!isSpare) ShowHint("deckbuilder.locked");
    }

    void OnMainCellCardClicked(DeckSlotItem item)
    {
        if (_cardToEquip is { } card && item.HasCard)
        {
            Equip(card, item.Index);
            return;
        }

        OnCancelClicked();
        // An empty or closed slot is not selected. Equip thus gets filled slots, whose index lies
        // inside the stored list, and the new card replaces the old one in place.
        if (!item.HasCard) return;
        _selectedSlot = item.Index;
        _widgetForDeck.SetData(item.View, OpenCard, OnCancelClicked, OnWidgetSwapClicked);
    }

    void OnWidgetSwapClicked()
    {
        ShowHint("deckbuilder.chooseCard");
        _scroller.ScrollToRow(SlotsRowIndex + 2);
    }

    void OnWidgetEquipClicked(ICardUpgradeServiceItem card)
    {
        _cardToEquip = card;
        ShowHint("deckbuilder.chooseSlot");
        _scroller.ScrollToRow(SlotsRowIndex);
    }

    void OnCancelClicked()
    {
        _widgetForDeck.Object.SetActive(false);
        _widgetForList.Object.SetActive(false);
        _hint.Object.SetActive(false);
        (_selectedSlot, _cardToEquip) = (null, null);
    }

    void ShowHint(string key)
    {
        _hint.SetKey(key);
        _hint.Object.SetActive(true);
    }

    void Equip(ICardUpgradeServiceItem card, int slot)
    {
        // Stored before the rows are rebuilt, so the new card leaves the spare list and the
        // replaced one joins it.
        _deckBuilding.GetHeroServiceItem(HeroId).EquipCard(card.DefinitionId, slot);
        OnCancelClicked();
        GiveDataToScroller();
        _scroller.ScrollToRow(SlotsRowIndex);
        // Looked up after the rebuild and the scroll; without a cell for that row the punch is
        // skipped.
        _scroller.CellOf(SlotsRowIndex)?.GetComponent<DeckSlotsCell>()!.Slots[slot].Transform.JPunch();
        _audio.PlaySfx(_equipSound);
    }
}
