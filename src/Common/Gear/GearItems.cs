using Brimvale.Common.Costs;

namespace Brimvale.Common.Gear;

/// <summary>A piece, owned or not, at the level of its slot.</summary>
public interface IGearItemInfo
{
    event Action? OnLevelChanged;

    IGearDefinition Definition { get; }
    IGearRarityDefinition RarityDefinition { get; }

    /// <summary>The slot's level, as far as the rarity allows.</summary>
    int Level { get; }

    /// <summary>The piece's lines, the locked ones too, grown by the milestones of its level. Each read makes a new list.</summary>
    IReadOnlyList<IGearRarityBonusInfo> RarityBonusInfos { get; }

    int GetMaxLevel();
    MetaStatModifier GetMainStatModifier(IGearRarityDefinition rarityDefinition, int level);
    MetaStatModifier GetCurrentMainStatModifier();
}

/// <summary>A piece that the player owns. Of two copies, the better one compares greater.</summary>
public interface IGearServiceItem : IGearItemInfo, IComparable<IGearServiceItem>
{
    event Action<IGearServiceItem>? OnIsEquippedChanged;

    string Id { get; }
    IBaseGearRepositoryItem GearRepositoryItem { get; }
    bool IsEquipped { get; }

    /// <summary>Null while levels cost no coins.</summary>
    Cost? GetLevelUpCoinsCost();

    Cost GetLevelUpDesignsCost();

    /// <summary>How many levels in a row the wallets pay for, up to the rarity's top.</summary>
    int GetAffordableLevelUpsCount();

    void NotifyEquippedChanged();
}

public interface ISGradeGearServiceItem : IGearServiceItem
{
    event Action? OnSGradeEnchantmentLevelChanged;

    ISGradeGearDefinition SGradeDefinition { get; }
    int SGradeEnchantmentLevel { get; }
}

/// <summary>The saved entry of an owned piece.</summary>
public interface IBaseGearRepositoryItem
{
    string ItemId { get; }
    IGearDefinition GearDefinition { get; }
    bool IsEquipped { get; }
}

public readonly record struct EquippedRegularGearItemInfo(string DefinitionId, int RarityIndex, int Level);

public readonly record struct EquippedSGearItemInfo(string DefinitionId, int EnchantmentLevel, int RarityIndex, int Level);
