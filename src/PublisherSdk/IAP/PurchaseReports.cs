/*
 * Turns the steps of a purchase into analytics events that share one attempt. Started opens the
 * attempt under the product's id, Paid reports on it, and Rewarded or Failed closes it. Describe
 * builds the data for them from the product, the attempt and the stored purchase count.
 */
using Brimvale.Engine.Storage;
using Zarnok.Analytics;

namespace Zarnok.IAP;

/// <summary>Reports each step of a purchase to the analytics hub, with the context that it was begun with.</summary>
public sealed class PurchaseReports(AnalyticsManager analytics, IStoredSettings stored, GameClock clock)
{
    const string CountKey = "Pemberkit_PurchaseCount";

    /// <summary>
    /// Keyed by product id, so a second start for the same product replaces the first. Kept in
    /// memory only, so a restart forgets it.
    /// </summary>
    readonly Dictionary<string, (string Id, double Start, Dictionary<string, object>? Context)> _attempts = [];

    public void Connecting() => analytics.TrackIapInitializationStarted();

    public void Connected(IAPStatus status) => analytics.TrackIapInitialization(status.initializationFailureReason?.ToString());

    public void Started(ProductReceivedInfo product, Dictionary<string, object>? context)
    {
        // Stored before Describe runs, so that the first event already carries the new id and
        // context.
        _attempts[product.ProductId] = (Guid.NewGuid().ToString(), clock.RealTime, context);
        analytics.TrackPurchaseStarted(Describe(product));
    }

    public void Paid(ProductReceivedInfo product, bool isConfirmed)
    {
        // Both events leave the attempt open, because Rewarded or Failed still needs its id and
        // start time.
        analytics.TrackPurchaseProcessing(Describe(product));
        if (isConfirmed) analytics.TrackPurchaseValidated(Describe(product));
    }

    public void Rewarded(ProductReceivedInfo product)
    {
        // Counted before the event is built, so that the event includes this purchase: a stored 4
        // is reported as 5.
        stored.SetInt(CountKey, stored.GetInt(CountKey) + 1);
        analytics.TrackPurchaseRewarded(End(product) with { PurchaseRestored = false });
    }

    public void Failed(ProductReceivedInfo product, ZarnokPurchaseFailureReason reason, string description) =>
        analytics.TrackPurchaseFailed(End(product) with
        {
            FailureReason = reason.ToString(),
            FailureDescription = description,
            IsUserCanceled = reason == ZarnokPurchaseFailureReason.UserCancelled,
        });

    IAPAnalyticsInfo End(ProductReceivedInfo product)
    {
        // Described before it is removed, or the last event would lose its id, context and
        // duration.
        var info = Describe(product);
        _attempts.Remove(product.ProductId);
        return info;
    }

    IAPAnalyticsInfo Describe(ProductReceivedInfo product)
    {
        // A receipt left over from an earlier run has no attempt. Its id and context are then null
        // and its duration is 0; subtracting a default start would report the whole clock instead.
        var isKnown = _attempts.TryGetValue(product.ProductId, out var attempt);
        return new IAPAnalyticsInfo
        {
            Id = attempt.Id,
            ProductId = product.ProductId,
            ProductName = product.ProductName,
            ProductFamily = product.ProductFamily,
            PurchaseType = product.ProductType.ToString(),
            PurchaseTransactionId = product.TransactionID,
            PurchaseCount = stored.GetInt(CountKey),
            Price = product.LocalizedPriceInfo.price,
            Currency = product.LocalizedPriceInfo.isoCurrencyCode,
            UsdPrice = product.UsdPrice,
            Rewards = string.Join(',', product.Rewards),
            ContextProperties = attempt.Context,
            Duration = isKnown ? clock.RealTime - attempt.Start : 0,
        };
    }
}
