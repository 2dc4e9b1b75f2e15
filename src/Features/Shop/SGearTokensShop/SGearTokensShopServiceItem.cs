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

    protected override List<IRewardInfo> ClaimRewards(EAnalyticsPlacementType placementType) =>
        rewards.CreateSGearTokensReward(SGearTokensAmount).Claim(placementType, EAnalyticsRewardSourceType.iap);
}
