/*
 * Sells one pack of S-Gear tokens. The base class gets the product, the store and the receivers,
 * while this class supplies the reward, made from the configured amount.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;

namespace Brimvale.Features.SGearTokensShop;

public sealed class SGearTokensShopServiceItem(SGearTokenShopItemConfig config, IIAPService store, IRewardsService rewards,
    RewardPurchaseResultDelegate.Factory receivers)
    : AStorePack(config.IAPProductDefinition, "SGearTokens_Shop_", store, receivers), ISGearTokensShopServiceItem
{
    public int SGearTokensAmount => config.SGearTokensAmount;
    public float ValueMultiplier => config.ValueMultiplier;

    public IReadOnlyList<IReward> GetRewards() => [rewards.CreateSGearTokensReward(SGearTokensAmount)];

    /// <summary>
    /// GetRewards makes a new list of exactly one reward on each call, so index 0 is there.
    /// </summary>
    protected override List<IRewardInfo> ClaimRewards(EAnalyticsPlacementType placementType) =>
        GetRewards()[0].Claim(placementType, EAnalyticsRewardSourceType.iap);
}
