/*
 * Ties an offer that can be bought to its info, configuration and deadline.
 */
namespace Brimvale.Common.Offers;

public interface ILimitedTimeOfferServiceItem : IOfferServiceItem
{
    ILimitedTimeOfferInfo GetOfferInfo();
    IOfferConfig GetOfferConfig();
    DateTime GetExpirationDateTime();
    bool IsPurchaseInProgress();
}
