/*
 * Sells one diamond pack: AStorePack gets the product and the result delegate, while this class
 * supplies the pack's figures and its reward.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;

namespace Brimvale.Features.DiamondsShop;

public sealed class DiamondsShopServiceItem(DiamondsShopItemConfig config, IIAPService store, IRewardsService rewards,
    RewardPurchaseResultDelegate.Factory receivers)
    : AStorePack(config.GetProduct(), "Diamonds_Shop_", store, receivers), IDiamondsShopServiceItem
{
    public int GetDiamondsAmount() => config.GetDiamondsAmountRevamp();
    public float GetValueMultiplier() => config.GetValueMultiplier();

    /// <summary>
    /// Builds the reward from GetDiamondsAmount, so the diamonds granted match the figure that the
    /// shop and the exchange panel show.
    /// </summary>
    protected override List<IRewardInfo> ClaimRewards(EAnalyticsPlacementType placementType) =>
        rewards.CreateDiamondsReward(GetDiamondsAmount()).Claim(placementType, EAnalyticsRewardSourceType.iap);
}
