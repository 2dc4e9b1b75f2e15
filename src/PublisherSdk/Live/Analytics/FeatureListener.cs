/*
 * Listens to one feature and reports its life as analytics events. The constructor subscribes to
 * the feature's status changes and to the store's purchase results, and Dispose undoes both.
 * OnFeatureStatusChanged picks the event for a status; subclasses override it, and the hooks
 * beside it, for features with other statuses. When a purchase starts, the feature's parameters go
 * into the tracker's shared context, and they are cleared once the purchase is rewarded or fails.
 */
using Zarnok.Analytics;
using Zarnok.Live.Core;
using Zarnok.Live.Offers;

namespace Zarnok.Live.Analytics;

/// <summary>Turns a feature's statuses into events, and lets the feature ride with the store's events while it is being bought.</summary>
public abstract class FeatureListener : IDisposable
{
    /// <summary>
    /// RemoveContextParams empties exactly these keys. A feature that puts others into the context
    /// needs an override that clears them too, as NPOListener has.
    /// </summary>
    static readonly string[] ContextKeys =
        ["offer_id", "offer_name", "offer_type", "reward_name", "reward_id", "feature_id", "feature_type"];

    readonly LiveContext _context;
    readonly Feature _feature;

    /// <summary>
    /// The fields are assigned first because Tracker reads _context.
    /// </summary>
    protected FeatureListener(LiveContext context, Feature feature)
    {
        (_context, _feature) = (context, feature);
        feature.statusChanged += OnFeatureStatusChanged;
        Tracker.Analytics.OnPurchaseRewarded += OnPurchaseReward;
        Tracker.Analytics.OnPurchaseFailed += OnPurchaseFailed;
    }

    protected AnalyticsTracker Tracker => _context.Tracker;
    protected string? LastTrigger => _feature.LastTrigger;
    protected virtual IFeature? ClickedFeature => _feature;

    public void Dispose()
    {
        _feature.statusChanged -= OnFeatureStatusChanged;
        Tracker.Analytics.OnPurchaseRewarded -= OnPurchaseReward;
        Tracker.Analytics.OnPurchaseFailed -= OnPurchaseFailed;
    }

    protected virtual void OnFeatureStatusChanged(string status, IFeature feature)
    {
        switch (status)
        {
            case nameof(FeatureStatus.Triggered):
                Tracker.Track(new OfferTryShowEvent(feature, LastTrigger));
                break;
            case nameof(FeatureStatus.InQueue):
                Tracker.Track(new OfferInQueueEvent(feature, LastTrigger));
                break;
            case nameof(FeatureStatus.Shown):
                Tracker.Track(new OfferShownEvent(feature, LastTrigger));
                break;
            case nameof(FeatureStatus.PurchaseStarted):
                Tracker.Track(new OfferClickedEvent(feature, ClickedFeature));
                AddContextParams(feature);
                break;
            // A feature with invalid data is not followed any further: the listener drops its
            // subscriptions, here from within the status callback.
            case nameof(FeatureStatus.InvalidData):
                Dispose();
                break;
            // Reached when no constant above matches, so a subclass can widen the success and
            // failure statuses without touching this switch.
            case var _ when IsNonCashTransaction(feature, status):
                TrackNonCashTransaction(feature);
                break;
        }
    }

    protected virtual bool IsTransactionSuccess(string status) => status == nameof(FeatureStatus.PurchaseRewarded);

    protected virtual bool IsTransactionFailure(string status) => status == nameof(FeatureStatus.PurchaseFailed);

    protected virtual void AddContextParams(IFeature feature)
    {
        foreach (var (key, value) in feature.GetContextParameters()) Tracker.SetContext(key, value);
    }

    protected virtual void RemoveContextParams()
    {
        foreach (var key in ContextKeys) Tracker.SetContext(key, "");
    }

    /// <summary>
    /// Purchases for real money are left to the store's own events. Without a receipt the price is
    /// null, and the status goes unreported.
    /// </summary>
    bool IsNonCashTransaction(IFeature feature, string status) =>
        (IsTransactionSuccess(status) || IsTransactionFailure(status)) && GetTransaction(feature)?.price is not (null or RealCurrencyPrice);

    void TrackNonCashTransaction(IFeature feature)
    {
        // Cleared before tracking, since the event brings its own values.
        RemoveContextParams();
        if (GetTransaction(feature) is not { } receipt)
            _context.Log.Error($"Could not find Transaction receipt for feature {feature.name}");
        else Tracker.Track(new NonCashTransactionEvent(IsTransactionSuccess(feature.Status), feature, ClickedFeature, receipt));
    }

    TransactionReceipt? GetTransaction(IFeature feature)
    {
        // A set bought as a whole is filed under its own id, a single purchase under the id of the
        // clicked feature.
        var purchaseId = feature is FeatureSet set && set.IsBuyAllTransactionStarted() ? feature.id : ClickedFeature?.id;
        return _context.Transactions.GetTransactionByPurchaseId(purchaseId)?.Receipt;
    }

    void OnPurchaseReward(IIAPRewardedInfo info) => RemoveContextParams();

    void OnPurchaseFailed(IIAPFailedInfo info) => RemoveContextParams();
}

public sealed class OfferListener(LiveContext context, Offer offer) : FeatureListener(context, offer);
