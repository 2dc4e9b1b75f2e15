using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.RewardPacks;

namespace Brimvale.Common.Shop;

/// <summary>The card packs that diamonds buy, any number of times.</summary>
public interface ICardPacksShopService
{
    IReadOnlyList<ICardPacksShopServiceItem> CardPacksShopServiceItems { get; }
}

public interface ICardPacksShopServiceItem
{
    ICostInfo CostInfo { get; }
    int DiamondPrice { get; }
    PackCardRewardDefinition PackCardRewardDefinition { get; }

    /// <summary>What the pack that was bought last looks like at each click of its opening; it may have become a better one.</summary>
    IReadOnlyList<string> LastUpgradeHistory { get; }

    /// <summary>The player can get every kind of thing that the pack may hold.</summary>
    bool AreAllRewardsAvailable();

    /// <summary>Always answers. False if diamonds are missing, which also opens their exchange.</summary>
    bool TryPurchasePack(Action<RewardPurchaseResult>? onPurchaseResult, EAnalyticsPlacementType placementType);
}
