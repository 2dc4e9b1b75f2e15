using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;

namespace Brimvale.Common.Shop;

/// <summary>Goods that the store sells any number of times.</summary>
public interface IStorePack
{
    ICostInfo CostInfo { get; }
    IIAPProductDefinition ProductDefinition { get; }

    /// <summary>A later call takes the place of one that is still unanswered.</summary>
    /// <param name="shown">The display from which it is bought.</param>
    void TryPurchaseProduct(Action<RewardPurchaseResult>? onPurchaseResult, OfferAnalyticsData shown);

    OfferAnalyticsData GetOfferDataForPlacement(EAnalyticsPlacementType placementType);
}
