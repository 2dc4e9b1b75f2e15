/*
 * Sells a HeroOffer in two steps: a description popup opens first, and the Pay callback it
 * receives starts the purchase. OnResult then either tracks the sale, shows the rewards and
 * notifies listeners, or opens the deferred panel. A plain failure opens nothing here.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Offers;
using Brimvale.Common.PanelService;
using Brimvale.Common.Purchases;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.HeroesPanel;

/// <summary>Opens an offer's popup from the heroes' tab, and pays when its button is pressed.</summary>
public sealed class HeroOfferSale(IPanelService panels, IOfferAnalyticsDataFactory analyticsData, IOffersAnalyticsService analytics,
    IOfferDescriptionPanelService popups)
{
    public event Action? OnPurchased;

    public void OpenPurchasePanel(HeroOffer offer, EAnalyticsPlacementType placementType)
    {
        var (item, config, rewards, expiry) = offer;
        var (data, cost, value) = (analyticsData.Create(item, placementType), item.GetCostInfo(), config.GetOfferValueDefinition());
        popups.Open(expiry is { } end
            ? new UILimitedTimeOfferDescriptionPanelData(rewards, end, cost, value, config, Pay, null, data)
            : new UIOfferDescriptionPanelData(rewards, cost, value, config, Pay, null, data));

        // The popup passes in its own success callback; the analytics data is the same object the
        // popup was opened with, so both report one placement.
        void Pay(Action onSuccess) => PurchaseOffer(item, onSuccess, data);
    }

    void PurchaseOffer(IOfferServiceItem offer, Action onSuccess, OfferAnalyticsData data)
    {
        // This family alone leaves it to its buyer to remember that the store has not answered yet.
        var unlock = offer as IBasicHeroUnlockOfferServiceItem;
        // For other families unlock is null, the comparison is false and the purchase goes ahead.
        if (unlock?.IsPurchaseDeferred() == true) ShowDeferred(unlock.GetPendingPurchaseId());
        else offer.TryPurchase(OnResult, data);

        void OnResult(RewardPurchaseResult result)
        {
            // A purchase that is already running says nothing new about the store's answer, so the
            // flag stays as it was. Other results rewrite it: Deferred sets it, and success or
            // failure clears it, which lets the next press pay again.
            if (result.Result != EPurchaseResult.PurchaseAlreadyInProgress)
                unlock?.SetPurchaseDeferred(result.Result == EPurchaseResult.Deferred);

            if (result.HasSucceeded)
            {
                analytics.TrackOfferPurchased(data);
                panels.Open<IRewardPanel>(new UIRewardPanelData(result.Rewards));
                OnPurchased?.Invoke();
                onSuccess();
            }
            else if (result.Result != EPurchaseResult.Failure
                && offer is not (IPonctualOfferServiceItem or IKestrovaEndlessOfferServiceItem))
            {
                // Ponctual and endless offers end here silently.
                ShowDeferred(result.PurchaseId);
            }
        }
    }

    void ShowDeferred(string? purchaseId) => panels.Open<IDeferredPurchasePanel>(new UIDeferredPurchasePanelData(null, purchaseId));
}
