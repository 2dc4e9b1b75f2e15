/*
 * Shows one row of spare cards and hides the items left over, so a last row with one card leaves
 * only its first item visible.
 */
using Brimvale.Common.CardUpgrades;

namespace Brimvale.UI.DeckBuilding;

public sealed class SpareCardsRowCell : Component
{
    List<SpareCardItem> gridItems = [];

    public void Show(IReadOnlyList<ICardUpgradeServiceItem> cards, string heroId, Action<SpareCardItem> onClick)
    {
        foreach (var (index, item) in gridItems.Index())
        {
            item.Object.SetActive(index < cards.Count);
            if (index < cards.Count) item.Show(cards[index], heroId, onClick);
        }
    }
}
