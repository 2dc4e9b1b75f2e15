using Brimvale.Common.Costs;
using Brimvale.Common.Offers;

namespace Brimvale.UI.Offers;

/// <summary>The card of one of the day's offers, or of a live one, which ends by the server's clock.</summary>
public sealed class UILimitedTimeOffer : AUITimedOffer
{
    public void Initialize(ILimitedTimeOfferInfo offerInfo, ICostInfo costInfo, IOfferConfig config, Action onClick,
        Action? onDirectPurchase) =>
        Show(offerInfo.GetRewards(), offerInfo.GetExpirationDate(), config is IKestrovaOfferConfig, costInfo, config,
            onClick, onDirectPurchase);
}
