using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;

namespace Brimvale.Common.Offers;

/// <summary>One offer that can be shown and bought, of whatever family.</summary>
public interface IOfferServiceItem
{
    float GetFallbackPrice();
    string GetProductIdBody();
    bool IsValid();
    void TryPurchase(Action<RewardPurchaseResult>? callback, OfferAnalyticsData offerAnalyticsData);

    /// <summary>The price that is shown struck through; 0 for none.</summary>
    float GetFullPrice();

    ICostInfo GetCostInfo();
    string GetAnalyticsOfferName();
    void OfferShownCallback();
    void OfferClickedCallback();
    void OfferClosedCallback();
    void SetPurchaseDeferred(bool isDeferred);
    bool IsPurchaseDeferred();

    /// <summary>The id under which the store's service knows its purchase; null if the store has no part in it.</summary>
    string? GetPendingPurchaseId();
}
