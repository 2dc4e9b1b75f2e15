using Brimvale.Common.Costs;

namespace Brimvale.Common.Offers;

/// <summary>The bundles that a player can buy once.</summary>
public interface IOneTimeOffersService
{
    event Action? OnOffersChanged;

    /// <summary>A new list of the game's own that can be bought now, then the live ones.</summary>
    List<IOneTimeOfferServiceItem> GetOffers();

    void OnOfferPurchased(IOneTimeOfferServiceItem offer);

    /// <summary>Makes all offers anew from the configuration. What was bought stays away.</summary>
    void RefreshOffers();
}

public interface IOneTimeOfferConfig : IOfferConfig;

/// <summary>An offer of the faster battle, which is cheaper during a race.</summary>
public interface ISpeedBoostOneTimeOfferServiceItem : IOneTimeOfferServiceItem
{
    ICostInfo GetFullCost();

    ICostInfo GetDiscountedCost();
}
