using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Jokers;
using Brimvale.Common.Offers;
using Brimvale.Common.PanelService;
using Brimvale.Common.Purchases;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.CardUpgrades;

/// <summary>Proposes a live offer to a player who lacks jokers, and shows how its purchase ends.</summary>
public sealed class JokerOfferOpener(IDirectJokerOffersService offers, IOfferAnalyticsDataFactory analyticsData,
    IOffersAnalyticsService analytics, IPanelService panels, IOfferDescriptionPanelService? descriptions = null)
{
    public bool TryOpen(int amount, JokerType type)
    {
        if (descriptions is null || !offers.TryGetOfferWithEnoughJokers(amount, type, out var offer)) return false;

        (IOfferInfo Info, IOfferConfig Config) sold = offer switch
        {
            IOneTimeOfferServiceItem once => (once.GetOfferInfo(), once.GetOfferConfig()),
            ILimitedTimeOfferServiceItem limited => (limited.GetOfferInfo(), limited.GetOfferConfig()),
            IKestrovaEndlessOfferServiceItem endless => (endless.GetOfferInfo(), endless.GetOfferConfig()),
            _ => throw new NotSupportedException($"Jokers cannot be sold through a {offer?.GetType().Name}."),
        };
        var report = analyticsData.Create(offer, offer is IOneTimeOfferServiceItem
            ? EAnalyticsPlacementType.card_upgrade_starter_pack_iap
            : EAnalyticsPlacementType.card_upgrade_jokers_iap);
        var (rewards, cost, value) = (sold.Info.GetRewards(), offer.GetCostInfo(), sold.Config.GetOfferValueDefinition());

        descriptions.Open(offer is ILimitedTimeOfferServiceItem ending
            ? new UILimitedTimeOfferDescriptionPanelData(
                rewards, ending.GetExpirationDateTime(), cost, value, sold.Config, Purchase, onHideEnd: null, report)
            : new UIOfferDescriptionPanelData(rewards, cost, value, sold.Config, Purchase, onHideEnd: null, report));
        return true;

        void Purchase(Action onSuccess) => offer.TryPurchase(result => ShowResult(result, report, onSuccess), report);
    }

    void ShowResult(RewardPurchaseResult result, OfferAnalyticsData report, Action onSuccess)
    {
        if (result.HasSucceeded)
        {
            analytics.TrackOfferPurchased(report);
            panels.Open<IRewardPanel>(new UIRewardPanelData(result.Rewards));
            onSuccess();
        }
        else if (result.Result is EPurchaseResult.Deferred or EPurchaseResult.PurchaseAlreadyInProgress)
        {
            panels.Open<IDeferredPurchasePanel>(new UIDeferredPurchasePanelData(onHideEnd: null, result.PurchaseId));
        }
    }
}
