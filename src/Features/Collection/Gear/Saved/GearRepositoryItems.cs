/*
 * Wraps saved entries with the definitions found for them, so that the rest of the code needn't
 * look these up again. The entry stays the only store of id, worn flag and enchantment level.
 */
using Brimvale.Common.Gear;

namespace Brimvale.Features.Gear;

/// <summary>A saved piece together with its definition.</summary>
public abstract class AGearRepositoryItem(AGearItemData data, IGearDefinition definition) : IBaseGearRepositoryItem
{
    public string ItemId => data.Id;
    public IGearDefinition GearDefinition => definition;

    public bool IsEquipped
    {
        get => data.IsEquipped;
        // Writes straight into the entry without saving. GearRepository saves after it, except
        // during a load.
        internal set => data.IsEquipped = value;
    }
}

public sealed class GearRepositoryItem(GearItemData data, IGearDefinition definition, IGearRarityDefinition rarity)
    : AGearRepositoryItem(data, definition)
{
    /// <summary>
    /// The saved entry itself, not a copy: the repository removes it from the data by this
    /// reference.
    /// </summary>
    public GearItemData Data { get; } = data;
    public IGearRarityDefinition RarityDefinition => rarity;
}

public sealed class SGradeGearRepositoryItem(SGradeGearItemData data, ISGradeGearDefinition definition)
    : AGearRepositoryItem(data, definition)
{
    public SGradeGearItemData Data { get; } = data;
    public ISGradeGearDefinition SGradeDefinition { get; } = definition;
    public int EnchantmentLevel => Data.EnchantmentLevel;
}
