/*
 * Checks a pack's rewards when it is created and supplies the claim for its purchase. The
 * constructor passes the product, the id prefix and the purchase services to the base class, then
 * reads the first reward once for display. A claim asks the reward definition again and joins the
 * results into one list.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.ItemShops;

/// <summary>A pack of the store whose goods are a reward definition, led by an amount of one kind.</summary>
public abstract class ARewardStorePack : AStorePack
{
    readonly RewardDefinition _goods;
    readonly Container _container;

    protected ARewardStorePack(RewardPackShopItemConfig config, ERewardType kind, string purchaseIdPrefix, Container container)
        : base(config.IAPProductDefinition, purchaseIdPrefix, container.Resolve<IIAPService>(),
            container.Resolve<RewardPurchaseResultDelegate.Factory>())
    {
        (_goods, _container) = (config.RewardDefinition, container);
        // The goods and container must be set before this, since GetRewards uses both. An empty
        // reward list or another kind in front throws, so a wrongly configured pack never becomes
        // an item.
        Leading = GetRewards() is [var first, ..] && first.GetPreview() is IAmountRewardInfo info && info.GetRewardType() == kind
            ? info
            : throw new InvalidOperationException($"The first reward of {ProductDefinition.GetProductIdBody()} must be {kind}");
    }

    /// <summary>
    /// The cast drops any fraction.
    /// </summary>
    public long Amount => (long)Leading.GetAmount();

    protected IAmountRewardInfo Leading { get; }

    public IReadOnlyList<IReward> GetRewards() => [.. _goods.GetReward(_container)];

    protected override List<IRewardInfo> ClaimRewards(EAnalyticsPlacementType placementType) =>
        [.. GetRewards().SelectMany(reward => reward.Claim(placementType, EAnalyticsRewardSourceType.iap))];
}
