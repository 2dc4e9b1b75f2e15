/*
 * Joins a bundle's fixed definition with its saved state on the shelf. The definition says whether
 * it is free and how many other purchases it needs, while the flag and pity count are read and
 * written through the repository.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Costs;

namespace Brimvale.Features.CardUpgrades;

/// <summary>One place on the shelf. It has no price, and refuses every purchase.</summary>
public sealed class CardUpgradePackStoreServiceItem(ICardUpgradePackServiceItem pack, CardUpgradePackStoreRepository repository)
    : ICardUpgradePackStoreServiceItem
{
    /// <summary>
    /// Handlers are dropped, since no purchase here succeeds and there is nothing to raise.
    /// </summary>
    public event Action<int>? OnPurchased { add { } remove { } }

    ICardUpgradePackDefinition Definition => pack.GetCardUpgradePackDefinition();
    /// <summary>
    /// Looked up on each use, because a merge replaces the entries. A new entry starts locked only
    /// if the bundle is free and needs other purchases.
    /// </summary>
    CardUpgradePackStoreItemData Saved => repository.GetOrCreateItem(Definition.GetDefinitionId(), !(IsFree() && IsPity()));

    public ICardUpgradePackServiceItem GetCardUpgradePack() => pack;
    public bool CanBePurchased() => Saved.CanBePurchased;
    public bool IsFree() => Definition.IsFree();
    public bool IsPity() => GetPityNeeded() > 0;
    public int GetPityNeeded() => Definition.OtherPacksPurchasesNeeded();
    public int GetPityCount() => Saved.PityCount;
    public ICostInfo? GetCostInfo() => null;
    public ICostInfo? Get10CostInfo() => null;

    public void ResetPurchase()
    {
        // Only the daily free bundle is reopened; one with a pity goal waits for its count.
        if (IsFree() && !IsPity()) repository.SetCanBePurchased(Saved, true);
    }

    public void SetPityCount(int count)
    {
        repository.SetPityCount(Saved, count);
        // Reaching the goal unlocks the bundle: with 5 needed, a count of 4 changes nothing and 5
        // opens it. A lower count later does not lock it again.
        if (IsPity() && count >= GetPityNeeded()) repository.SetCanBePurchased(Saved, true);
    }

    public void TryPurchase(Action<RewardPurchaseResult>? callback, string fromHeroID, EAnalyticsPlacementType placementType) =>
        callback?.Invoke(new RewardPurchaseResult(EPurchaseResult.Failure, "Shard bundles are not for sale.", null));

    public void TryPurchase10(Action<RewardPurchaseResult>? callback, string fromHeroID, EAnalyticsPlacementType placementType) =>
        TryPurchase(callback, fromHeroID, placementType);
}
