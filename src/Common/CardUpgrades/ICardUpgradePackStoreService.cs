using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;

namespace Brimvale.Common.CardUpgrades;

/// <summary>The shelf of shard bundles: a daily one, one for sale, and one earned by buying others. It sells nothing yet.</summary>
public interface ICardUpgradePackStoreService
{
    event Action? OnCardUpgradePacksChanged;

    IReadOnlyList<ICardUpgradePackStoreServiceItem> GetCardUpgradePacks();

    /// <summary>When the daily bundle comes back, in local time.</summary>
    DateTime GetResetTime();
}

public interface ICardUpgradePackStoreServiceItem
{
    /// <summary>Carries the number of bundles.</summary>
    event Action<int>? OnPurchased;

    ICardUpgradePackServiceItem GetCardUpgradePack();
    bool CanBePurchased();

    /// <summary>Brings the daily bundle back, and does nothing to the others.</summary>
    void ResetPurchase();

    bool IsFree();

    /// <summary>Whether it is earned by buying other bundles, of which it needs <see cref="GetPityNeeded"/>.</summary>
    bool IsPity();

    int GetPityNeeded();
    int GetPityCount();
    void SetPityCount(int count);
    ICostInfo? GetCostInfo();
    ICostInfo? Get10CostInfo();
    void TryPurchase(Action<RewardPurchaseResult>? callback, string fromHeroID, EAnalyticsPlacementType placementType);
    void TryPurchase10(Action<RewardPurchaseResult>? callback, string fromHeroID, EAnalyticsPlacementType placementType);
}
