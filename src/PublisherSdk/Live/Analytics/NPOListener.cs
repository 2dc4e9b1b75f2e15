/*
 * Adapts the common listener to an NPO, whose purchases are made on the feature selected within
 * it. Purchase starts, and chains being shown, get events of their own, and other statuses go on
 * to the base class.
 */
using Zarnok.Live.Offers;

namespace Zarnok.Live.Analytics;

public sealed class NPOListener : FeatureListener
{
    readonly NPO _npo;

    public NPOListener(LiveContext context, NPO npo) : base(context, npo) => _npo = npo;

    /// <summary>
    /// The base class looks up the receipt by this feature's id.
    /// </summary>
    protected override IFeature? ClickedFeature => _npo.SelectedFeature;

    protected override void OnFeatureStatusChanged(string status, IFeature feature)
    {
        // The base handler is skipped here, or the click would be tracked twice.
        if (status == nameof(FeatureStatus.PurchaseStarted))
        {
            Tracker.Track(new NPOClickedEvent(_npo));
            AddContextParams(feature);
        }
        else if (status == nameof(FeatureStatus.Shown) && _npo.type == NPO.ChainType)
        {
            Tracker.Track(new NPOOfferShownEvent(_npo, LastTrigger, _npo.GetCurrentStepPriceAtShown()));
        }
        else base.OnFeatureStatusChanged(status, feature);
    }

    protected override bool IsTransactionSuccess(string status) =>
        base.IsTransactionSuccess(status) || status == nameof(FeatureSetStatus.SubFeaturePurchaseSuccess);

    protected override bool IsTransactionFailure(string status) =>
        base.IsTransactionFailure(status) || status == nameof(FeatureSetStatus.SubFeaturePurchaseFailed);

    /// <summary>
    /// The base keys are set to an empty text, these extra ones to null.
    /// </summary>
    protected override void RemoveContextParams()
    {
        base.RemoveContextParams();
        foreach (var key in new[] { "endless_offer_cycle_count", "offer_step_number", "feature_name" }) Tracker.SetContext(key, null);
    }
}
