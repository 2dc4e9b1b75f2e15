/*
 * Describes the service that holds these offers, the items it hands out and their configuration.
 * Lookups by hero or by type can return null, so callers must check before use, and a purchase is
 * reported back with its item.
 */
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Offers;

/// <summary>The offers that are made once and run out.</summary>
public interface ILimitedOneTimeOffersService
{
    event Action? OnOffersChanged;

    void RecreateOffers();
    List<ILimitedOneTimeOfferServiceItem> GetOffers();
    void OnOfferPurchased(ILimitedOneTimeOfferServiceItem offer);
    ILimitedOneTimeOfferServiceItem? GetOfferWithHero(string heroId);
    ILimitedOneTimeOfferServiceItem? GetOfferWithType(EOfferType offerType);
}

public interface ILimitedOneTimeOfferServiceItem : IOfferServiceItem
{
    List<IReward> GetRewards();
    EOfferType GetOfferType();
    DateTime GetExpirationDate();
    ILimitedOneTimeOfferConfig GetOfferConfig();
}

public interface ILimitedOneTimeOfferConfig : IOfferConfig;
