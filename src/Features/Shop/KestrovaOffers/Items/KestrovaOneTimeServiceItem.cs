using Brimvale.Common.Offers;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>A live offer of no particular campaign, sold until its limits are reached.</summary>
public sealed class KestrovaOneTimeServiceItem(LiveOffer offer, Action onPurchased)
    : KestrovaStoreServiceItem(offer, onPurchased), IOneTimeOfferServiceItem
{
    readonly OneTimeWrappedOfferInfo _offerInfo = new(offer.Config);

    public IOfferInfo GetOfferInfo() => _offerInfo;
    public IOfferConfig GetOfferConfig() => Config;
    public bool HasReachedPurchaseLimit() => IsAtPurchaseLimit();
    public override bool IsValid() => !IsAtPurchaseLimit();
}
