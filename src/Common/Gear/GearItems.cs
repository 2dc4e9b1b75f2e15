namespace Brimvale.Common.Gear;

/// <summary>What screens show of a gear item, owned or not.</summary>
public interface IGearItemInfo
{
    IGearDefinition Definition { get; }
    IGearRarityDefinition RarityDefinition { get; }
}

/// <summary>An item that the player owns.</summary>
public interface IGearServiceItem : IGearItemInfo
{
    string Id { get; }
    bool IsEquipped { get; }

    int GetMaxLevel();
}

public interface ISGradeGearServiceItem : IGearServiceItem
{
    ISGradeGearDefinition SGradeDefinition { get; }
    int SGradeEnchantmentLevel { get; }
}

public readonly record struct EquippedRegularGearItemInfo(string DefinitionId, int RarityIndex, int Level);

public readonly record struct EquippedSGearItemInfo(string DefinitionId, int EnchantmentLevel, int RarityIndex, int Level);
