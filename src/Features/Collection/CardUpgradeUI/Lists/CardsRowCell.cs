/*
 * Spreads a row's cards over the slots and hides the slots left over, so a last row of one card
 * shows one slot.
 */
using Brimvale.Common.CardUpgrades;

namespace Brimvale.UI.CardUpgrades;

public sealed class CardsRowCell : Component
{
    List<CardSlot> gridItems = [];

    public IEnumerable<CardSlot> ShownSlots => gridItems.Where(slot => slot.Object.ActiveSelf);

    public void Show(IReadOnlyList<ICardUpgradeServiceItem> cards, Action<CardSlot> onClick)
    {
        foreach (var (index, slot) in gridItems.Index())
        {
            slot.Object.SetActive(index < cards.Count);
            if (index < cards.Count) slot.Show(cards[index], onClick);
        }
    }
}
