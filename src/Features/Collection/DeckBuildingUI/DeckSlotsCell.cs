/*
 * Fills the grid from the hero's deck, which has one entry per slot and null for an empty one.
 * Grid position equals slot index, so Slots can be indexed by slot; items past the deck's size are
 * hidden.
 */
using Brimvale.Common.DeckBuilding;

namespace Brimvale.UI.DeckBuilding;

/// <summary>All slots that a deck can have, open or not.</summary>
public sealed class DeckSlotsCell : Component
{
    List<DeckSlotItem> gridItems = [];
    IDeckBuildingService _deckBuilding;

    public IReadOnlyList<DeckSlotItem> Slots => gridItems;

    void Construct(IDeckBuildingService deckBuilding) => _deckBuilding = deckBuilding;

    public void Show(string heroId, Action<DeckSlotItem> onClick)
    {
        var equipped = _deckBuilding.GetHeroServiceItem(heroId).GetEquippedCards();
        foreach (var (index, slot) in gridItems.Index())
        {
            slot.Object.SetActive(index < equipped.Count);
            if (index < equipped.Count) slot.Show(equipped[index], heroId, index, onClick);
        }
    }
}
