using Brimvale.Engine.Definitions;

namespace Brimvale.Features.DeckBuilding;

public sealed class DeckBuildingConfig : Definition
{
    int _equippedCardsQuantity;
    int _initialEquippedCards;

    /// <summary>The most slots that a deck can have.</summary>
    public int EquippedCardsQuantity => _equippedCardsQuantity;

    /// <summary>The slots that are open before any is won in the talent tree.</summary>
    public int InitialEquippedCards => _initialEquippedCards;
}
