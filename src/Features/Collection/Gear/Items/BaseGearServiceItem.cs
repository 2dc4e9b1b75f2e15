/*
 * Represents owned pieces as thin wrappers: the worn flag and the enhancement level are read from
 * the saved entry on each access and not copied. The pieces do not notice changes themselves, so
 * the service alters the repository and then calls the matching Notify method. The base class
 * works out level-up costs and ranks pieces against each other. The two subclasses differ in where
 * rarity comes from: a static provider for ordinary pieces, a shared one that can change for
 * S-grade pieces.
 */
using System.Numerics;
using Brimvale.Common.Costs;
using Brimvale.Common.Gear;

namespace Brimvale.Features.Gear;

/// <summary>An owned piece: its saved entry, the price of its next level, and its place among the others.</summary>
public abstract class BaseGearServiceItem<T>(GearItemContext context, T repositoryItem, IGearItemRarityProvider rarityProvider)
    : GearItemPreview(context, repositoryItem.GearDefinition, rarityProvider), IGearServiceItem where T : IBaseGearRepositoryItem
{
    public event Action<IGearServiceItem>? OnIsEquippedChanged;

    public T RepositoryItem { get; } = repositoryItem;
    public IBaseGearRepositoryItem GearRepositoryItem => RepositoryItem;
    public string Id => RepositoryItem.ItemId;
    public bool IsEquipped => RepositoryItem.IsEquipped;

    IGearPricingStrategy Prices => _context.Progression.PricingStrategy;

    public void NotifyEquippedChanged() => OnIsEquippedChanged?.Invoke(this);

    /// <summary>
    /// A step that takes no coins gives null, not a cost of 0, so callers have to expect a missing
    /// cost.
    /// </summary>
    public Cost? GetLevelUpCoinsCost() =>
        Prices.GetLevelUpCoinsCostAmount(Level) is { Sign: > 0 } coins ? _context.Coins.CreateCost(coins) : null;

    public Cost GetLevelUpDesignsCost() =>
        _context.Designs.CreateDesignsCost(Prices.GetLevelUpDesignsCostAmount(Level), Definition.SlotType);

    /// <summary>
    /// Plays the coming level-ups through on local copies of the balances, so nothing is spent.
    /// With 100 coins, plenty of designs and steps of 30, 40 and 50 coins, the rest runs 70, 30,
    /// -20: the third step fails and the answer is 2. Whichever of coins or designs runs out first
    /// ends the count.
    /// </summary>
    public int GetAffordableLevelUpsCount()
    {
        BigInteger coins = _context.Coins.GetAmount();
        long designs = _context.Designs.GetDesignsAmount(Definition.SlotType);
        var (start, top) = (Level, GetMaxLevel());
        for (var level = start; level < top; level++)
        {
            coins -= Prices.GetLevelUpCoinsCostAmount(level);
            designs -= Prices.GetLevelUpDesignsCostAmount(level);
            if (coins < 0 || designs < 0) return level - start;
        }

        return top - start;
    }

    /// <summary>
    /// Ranks from worst to best, so Max finds the best piece, and null ranks lowest. Each key
    /// counts only when those before it tie: a piece of rarity 5 beats one of rarity 4 however far
    /// that one is enhanced.
    /// </summary>
    public int CompareTo(IGearServiceItem? other)
    {
        if (other == null) return 1;
        var (own, its) = (Definition, other.Definition);
        var order = (RarityDefinition.Rarity, (int)own.SlotType).CompareTo((other.RarityDefinition.Rarity, (int)its.SlotType));
        // Ordinal comparison keeps the order the same whatever the player's language settings.
        if (order == 0) order = string.CompareOrdinal(own.SetDefinition.GetDefinitionId(), its.SetDefinition.GetDefinitionId());
        if (order == 0) order = string.CompareOrdinal(own.GetDefinitionId(), its.GetDefinitionId());
        if (order == 0) order = CompareEnhancement(other);
        // True ranks above false, so of two otherwise equal copies the worn one is the best and
        // the spare is the other.
        if (order == 0) order = IsEquipped.CompareTo(other.IsEquipped);
        return order != 0 ? order : string.CompareOrdinal(Id, other.Id);
    }

    /// <summary>
    /// Zero means a tie and passes the decision on to the worn flag and the id, which suits pieces
    /// without enhancement.
    /// </summary>
    protected virtual int CompareEnhancement(IGearServiceItem other) => 0;
}

public sealed class RegularGearServiceItem(GearItemContext context, GearRepositoryItem item)
    : BaseGearServiceItem<GearRepositoryItem>(context, item, new GearItemStaticRarityProvider(item.RarityDefinition));

public sealed class SGradeGearServiceItem(GearItemContext context, SGradeGearRepositoryItem item, SGradeGearRarityProvider rarity)
    : BaseGearServiceItem<SGradeGearRepositoryItem>(context, item, rarity), ISGradeGearServiceItem
{
    public event Action? OnSGradeEnchantmentLevelChanged;

    public ISGradeGearDefinition SGradeDefinition => RepositoryItem.SGradeDefinition;
    public int SGradeEnchantmentLevel => RepositoryItem.EnchantmentLevel;

    public void NotifyEnchantmentLevelChanged() => OnSGradeEnchantmentLevelChanged?.Invoke();

    /// <summary>
    /// CompareTo asks only after rarity, slot, set and definition id have tied, so in practice this
    /// ranks copies of the same piece; against an ordinary piece it is a tie.
    /// </summary>
    protected override int CompareEnhancement(IGearServiceItem other) =>
        other is ISGradeGearServiceItem sGrade ? SGradeEnchantmentLevel.CompareTo(sGrade.SGradeEnchantmentLevel) : 0;
}
