using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Offers;
using Brimvale.Common.PanelService;
using Brimvale.Common.Purchases;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Offers;

/// <summary>Sells an offer of any family from the scene that asks: its popup, the store, and the panel that tells how it ended.</summary>
public sealed class OfferSale(IPanelService panels, IOfferAnalyticsDataFactory analyticsData, IOffersAnalyticsService analytics,
    IIAPService store, IOfferDescriptionPanelService popups, IRewardsService rewardsService)
{
    public void Warmup(EOfferType offerType) => popups.Warmup(offerType);

    /// <summary>Opens the offer's popup.</summary>
    /// <param name="onClosed">Called once: when the popup is closed without a purchase, or else the panel that follows one.</param>
    public void Open(IOfferServiceItem offer, EAnalyticsPlacementType placement, Action? onClosed = null)
    {
        var (config, rewards, expiry) = OfferContents.Of(offer);
        var (report, cost, value) = (analyticsData.Create(offer, placement), offer.GetCostInfo(), config.GetOfferValueDefinition());
        var isBought = false;
        popups.Open(expiry is { } end
            ? new UILimitedTimeOfferDescriptionPanelData(rewards, end, cost, value, config, Pay, OnPopupHidden, report)
            : new UIOfferDescriptionPanelData(rewards, cost, value, config, Pay, OnPopupHidden, report));

        void Pay(Action closePopup)
        {
            // The offer may have gone while its popup was open, and then there is nothing left to look at.
            if (!offer.IsValid()) closePopup();
            else Buy(offer, report, onSuccess: () => OnBought(closePopup), Finish);
        }

        void OnBought(Action closePopup)
        {
            isBought = true;
            closePopup();
        }

        void OnPopupHidden()
        {
            if (!isBought) Finish();
        }

        void Finish() => Interlocked.Exchange(ref onClosed, null)?.Invoke();
    }

    /// <summary>Buys at once, as a tile of the shop does: the one click counts as having seen and chosen the offer.</summary>
    public void BuyDirectly(IOfferServiceItem offer, EAnalyticsPlacementType placement, Action? onSuccess = null)
    {
        var report = analyticsData.Create(offer, placement);
        analytics.TrackOfferShown(report);
        analytics.TrackOfferClicked(report);
        Buy(offer, report, onSuccess);
    }

    /// <param name="onResultClosed">The panel with the rewards has closed, or the one that says that the store has yet to answer.</param>
    public void Buy(IOfferServiceItem offer, OfferAnalyticsData report, Action? onSuccess = null, Action? onResultClosed = null)
    {
        // The mark alone may be stale: nobody is called back when a deferred purchase succeeds.
        if (offer.IsPurchaseDeferred() && store.IsPurchaseInFlight(offer.GetPendingPurchaseId())) ShowWaiting(offer.GetPendingPurchaseId());
        else offer.TryPurchase(OnResult, report);

        void OnResult(RewardPurchaseResult result)
        {
            if (result.Result != EPurchaseResult.PurchaseAlreadyInProgress)
                offer.SetPurchaseDeferred(result.Result == EPurchaseResult.Deferred);
            if (result.HasSucceeded)
            {
                analytics.TrackOfferPurchased(report);
                rewardsService.ShowRewards(result.Granted, onResultClosed, asker: panels);
                onSuccess?.Invoke();
            }
            else if (result.Result != EPurchaseResult.Failure)
            {
                ShowWaiting(result.PurchaseId);
            }
        }

        void ShowWaiting(string? id) => panels.Open<IDeferredPurchasePanel>(new UIDeferredPurchasePanelData(onResultClosed, id));
    }
}
