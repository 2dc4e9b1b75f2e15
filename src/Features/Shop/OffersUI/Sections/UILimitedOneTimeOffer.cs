using Brimvale.Common.Offers;

namespace Brimvale.UI.Offers;

/// <summary>The card of an offer that is made once and runs out.</summary>
public sealed class UILimitedOneTimeOffer : AUITimedOffer
{
    public void Initialize(ILimitedOneTimeOfferServiceItem offer, Action onClick, Action onDirectPurchase) =>
        Show(offer.GetRewards(), offer.GetExpirationDate(), isServerTime: false, offer.GetCostInfo(), offer.GetOfferConfig(),
            onClick, onDirectPurchase);
}
