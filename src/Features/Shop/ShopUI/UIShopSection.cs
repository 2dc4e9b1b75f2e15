using Brimvale.Common.Shop;

namespace Brimvale.UI.Shop;

/// <summary>Marks the box on its object as a place at which the shop can be opened.</summary>
public sealed class UIShopSection : Component
{
    public EShopSectionType SectionType { get; init; }

    /// <summary>How far the page scrolls on from where the box is at its top.</summary>
    public float ScrollSnapOffsetY { get; init; }
}
