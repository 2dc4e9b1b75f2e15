using Brimvale.Common.Rewards;

namespace Brimvale.Common.Offers;

/// <summary>The offers for the hero whom the guild's raid favours; there are none for any other.</summary>
public interface IPonctualOffersService
{
    event Action? OnOffersChanged;

    void OnOfferPurchased(IPonctualOfferServiceItem offer);
    IPonctualOfferServiceItem? GetOfferWithHero(string heroId);
    IPonctualOfferServiceItem? GetCardsOfferWithHero(string heroId);
}

public interface IPonctualOfferServiceItem : IOfferServiceItem
{
    List<IReward> GetRewards();
    EOfferType GetOfferType();
    IPonctualOfferConfig GetOfferConfig();
}

public interface IPonctualOfferConfig : IOfferConfig;
