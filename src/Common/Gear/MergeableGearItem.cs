namespace Brimvale.Common.Gear;

/// <summary>An item in a planned merge: one from the inventory, or one that an earlier merge will make.</summary>
public readonly record struct MergeableGearItem(string DefinitionId, int Rarity, bool IsFromInventory = false, string Id = "")
    : IComparable<MergeableGearItem>
{
    public MergeableGearItem(IGearServiceItem item)
        : this(item.Definition.GetDefinitionId(), item.RarityDefinition.Rarity, true, item.Id) { }

    public bool MatchesServiceItem(IGearServiceItem item) => IsFromInventory && Id == item.Id;
    public bool CanMergeWith(MergeableGearItem other) => Rarity == other.Rarity && DefinitionId == other.DefinitionId;

    public int CompareTo(MergeableGearItem other) =>
        Rarity != other.Rarity ? Rarity.CompareTo(other.Rarity) : string.CompareOrdinal(DefinitionId, other.DefinitionId);
}
