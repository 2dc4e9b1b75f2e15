namespace Brimvale.UI.CardUpgrades;

/// <summary>One kind of row of a card list.</summary>
public sealed class CardListRow
{
    public Template Prefab { get; init; } = null!;
    public float Height { get; init; }
}
