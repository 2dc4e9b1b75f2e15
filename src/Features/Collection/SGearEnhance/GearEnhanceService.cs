/*
 * Raises the enchantment level of S-grade gear and creates new S-grade pieces, both priced in
 * S-gear tokens. The two TryEnhance overloads work out the cost and meet in Enhance; one burns
 * another piece, the other can pay an extra token instead. Creation has its own path, but shares
 * TryPay, which charges the cost or opens an offer for more tokens. A null reward info tells the
 * caller that nothing was done.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Economy;
using Brimvale.Common.Gear;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.SGearEnhance;

/// <summary>Checks everything and makes the reward before it takes a token or a piece.</summary>
public sealed class GearEnhanceService(IRewardsService rewards, IGearService gear, ISGearTokensService tokens, IEconomyService economy,
    IGearAnalyticsService analytics, IYellowStarsService yellowStars, IYellowStarsRewardsConfig yellowStarsConfig, ILog log)
    : IGearEnhanceService
{
    public event Action? OnGearEnhanced;

    /// <summary>
    /// The economy is asked for the price once, at construction, and the same cost serves for
    /// showing, paying and tracking.
    /// </summary>
    public Cost SGearCreationCost { get; } = tokens.CreateCost(economy.GetSGearCreationCostInSGearTokens());

    /// <summary>
    /// The level is also the index of the next bonus: with 5 bonuses, levels 0 to 4 can rise and 5
    /// is the top.
    /// </summary>
    public bool SGearCanBeEnhanced(ISGradeGearServiceItem item) =>
        item.SGradeEnchantmentLevel < item.SGradeDefinition.EnhancementBonuses.Count;

    /// <summary>
    /// The step is looked up by the present level. A missing item, a level beyond the last step or
    /// a step without a positive amount gives null. A step of 3 costs 4 when a token takes the
    /// place of the piece to burn.
    /// </summary>
    public Cost? GetCostForEnhance(ISGradeGearServiceItem? item, bool isTokenUsedAsItemToConsume) =>
        item?.SGradeDefinition.EnhanceRequirementDefinitions.ElementAtOrDefault(item.SGradeEnchantmentLevel) is { CurrencyAmount: > 0 } step
            ? tokens.CreateCost(step.CurrencyAmount + (isTokenUsedAsItemToConsume ? 1 : 0))
            : null;

    public bool TryEnhance(ISGradeGearServiceItem itemToEnhance, ISGradeGearServiceItem itemToConsume, out IRewardInfo? rewardInfo)
    {
        // Comparing the two pieces keeps one from being burned to raise itself.
        rewardInfo = itemToConsume != itemToEnhance && gear.SGradeItems.Contains(itemToConsume)
            ? Enhance(itemToEnhance, itemToConsume, GetCostForEnhance(itemToEnhance, isTokenUsedAsItemToConsume: false))
            : Refuse("the piece to burn is not another owned one");
        return rewardInfo != null;
    }

    public bool TryEnhance(ISGradeGearServiceItem itemToEnhance, bool isTokenUsedAsItemToConsume, out IRewardInfo? rewardInfo)
    {
        rewardInfo = Enhance(itemToEnhance, itemToConsume: null, GetCostForEnhance(itemToEnhance, isTokenUsedAsItemToConsume));
        return rewardInfo != null;
    }

    /// <summary>
    /// The best piece is offered only when there is no other of its definition.
    /// </summary>
    public ISGradeGearServiceItem? GetItemToConsumeForEnchant(ISGradeGearDefinition definition) =>
        (gear.GetOtherThanBestItemForDefinition(definition) ?? gear.GetBestItemForDefinition(definition)) as ISGradeGearServiceItem;

    public ISGradeGearServiceItem? TryCreateSGear(IGearDefinition definition, out IRewardInfo? rewardInfo)
    {
        rewardInfo = null;
        var twin = gear.GetSGradeDefinitionForSetAndSlot(definition.SetDefinition, definition.SlotType);
        var reward = rewards.CreateSpecificSGradeGearReward(twin.GetDefinitionId());
        if (!TryPay(SGearCreationCost, EAnalyticsPlacementType.sgear_creating)) return null;

        rewardInfo = reward.Claim(EAnalyticsPlacementType.sgear_creating, EAnalyticsRewardSourceType.gameplay)[0];
        // Has to follow the claim, as the new piece is looked up among the owned ones. Older
        // pieces of the same definition may come first, so the last match is taken; without a
        // match Last throws.
        var made = gear.SGradeItems.Last(item => item.SGradeDefinition == twin);
        analytics.TrackSGearCreate(made, (long)SGearCreationCost.GetRequiredAmount());
        if (yellowStarsConfig.GetYellowStarsForSGearCreation() is > 0 and var stars)
            yellowStars.ClaimYellowStarsReward(stars, EAnalyticsPlacementType.sgear_creating);
        return made;
    }

    /// <summary>
    /// Asks for no payment and does not check ownership or the top level, so the caller answers for
    /// those.
    /// </summary>
    public void EnhanceWithoutConsuming(ISGradeGearServiceItem item)
    {
        gear.IncreaseSGradeItemEnchantmentLevel(item);
        OnGearEnhanced?.Invoke();
    }

    IRewardInfo? Enhance(ISGradeGearServiceItem item, ISGradeGearServiceItem? itemToConsume, Cost? cost)
    {
        if (!gear.SGradeItems.Contains(item)) return Refuse("the piece is not owned");
        if (cost == null || !SGearCanBeEnhanced(item)) return Refuse("the piece has no further level");
        var reward = rewards.CreateEnhancedSGradeGearReward(item.Definition.GetDefinitionId());
        if (!TryPay(cost, EAnalyticsPlacementType.sgear_enhancing)) return null;

        // Tracked before the level rises, hence the + 1: a piece at level 2 is reported as
        // reaching 3.
        analytics.TrackSGearEnhance(item, itemToConsume, item.SGradeEnchantmentLevel + 1, (long)cost.GetRequiredAmount());
        if (itemToConsume != null) gear.RemoveSGradeItem(itemToConsume);
        gear.IncreaseSGradeItemEnchantmentLevel(item);
        var info = reward.Claim(EAnalyticsPlacementType.sgear_enhancing, EAnalyticsRewardSourceType.gameplay)[0];
        // Raised last, so that listeners find the new level in place and the burned piece gone.
        OnGearEnhanced?.Invoke();
        return info;
    }

    /// <summary>
    /// False means that the balance fell short: nothing was taken and the player was shown an
    /// offer.
    /// </summary>
    bool TryPay(Cost cost, EAnalyticsPlacementType placement)
    {
        var isAffordable = cost.IsAffordable();
        if (isAffordable) cost.TryPurchase(null, placement);
        else tokens.ShowOfferToGetMoreCurrency(cost);
        return isAffordable;
    }

    /// <summary>
    /// Returns null so that a refusal can serve directly as the caller's result.
    /// </summary>
    IRewardInfo? Refuse(string reason)
    {
        log.Warning($"Nothing was enhanced: {reason}.");
        return null;
    }
}
