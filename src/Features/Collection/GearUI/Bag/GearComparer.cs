using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

/// <summary>The order of the bag: the rarest first, then by slot, the worn one first, then by name.</summary>
public sealed class GearComparer : IComparer<IGearServiceItem>
{
    public int Compare(IGearServiceItem? x, IGearServiceItem? y)
    {
        if (x == null || y == null) return 0;
        var order = y.RarityDefinition.Rarity - x.RarityDefinition.Rarity;
        if (order == 0) order = x.Definition.SlotType - y.Definition.SlotType;
        if (order == 0) order = y.IsEquipped.CompareTo(x.IsEquipped);
        if (order == 0) order = string.CompareOrdinal(x.Definition.Name, y.Definition.Name);
        return order != 0 ? order : string.CompareOrdinal(x.Id, y.Id);
    }
}
