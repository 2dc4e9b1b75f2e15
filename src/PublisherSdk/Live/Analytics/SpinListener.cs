/*
 * Adds the spin's own statuses to the common listener. For a spin that comes before payment, the
 * start of a purchase is reported as a payment click, and the offer click is reported with the
 * first result instead. Rerolls are purchases as well, so they fill the context and pass through
 * the base class's transaction handling.
 */
using Zarnok.Live.Offers;

namespace Zarnok.Live.Analytics;

public sealed class SpinListener : FeatureListener
{
    readonly Spin _spin;

    public SpinListener(LiveContext context, Spin spin) : base(context, spin) => _spin = spin;

    protected override void OnFeatureStatusChanged(string status, IFeature feature)
    {
        var spinsFirst = _spin.spinType == SpinType.SPIN_FIRST;
        if (spinsFirst && status == nameof(FeatureStatus.PurchaseStarted))
        {
            Tracker.Track(new SpinPayClickedEvent(_spin));
            AddContextParams(feature);
            return;
        }

        // Runs first, so a reroll paid without real money is tracked as a transaction before its
        // spin_reroll event.
        base.OnFeatureStatusChanged(status, feature);
        switch (status)
        {
            case nameof(SpinStatus.SpinCompleted):
                // With a reroll count of 0 both events go out; from 1 on, just the result.
                if (spinsFirst && _spin.RerollCount < 1) Tracker.Track(new OfferClickedEvent(_spin, ClickedFeature));
                Tracker.Track(new SpinCompletedEvent(_spin));
                break;
            case nameof(SpinStatus.SpinLimitedReached):
                Tracker.Track(new RerollLimitReachedEvent(_spin));
                break;
            case nameof(SpinStatus.RerollStarted):
                AddContextParams(feature);
                break;
            case nameof(SpinStatus.RerollPurchased):
                Tracker.Track(new RerollSucceededEvent(_spin));
                break;
        }
    }

    protected override bool IsTransactionSuccess(string status) =>
        base.IsTransactionSuccess(status) || status == nameof(SpinStatus.RerollPurchased);

    protected override bool IsTransactionFailure(string status) =>
        base.IsTransactionFailure(status) || status == nameof(SpinStatus.RerollFailed);
}
