/*
 * Adds info, configuration and a purchase limit check to an offer.
 */
namespace Brimvale.Common.Offers;

public interface IOneTimeOfferServiceItem : IOfferServiceItem
{
    IOfferInfo GetOfferInfo();
    IOfferConfig GetOfferConfig();
    bool HasReachedPurchaseLimit();
}
