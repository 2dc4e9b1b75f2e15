namespace Brimvale.Common.Offers;

/// <summary>The offers that the server describes, sorted by their campaign into the game's kinds.</summary>
public interface IKestrovaOffersService
{
    /// <summary>Raised when asking for offers, or buying one, has shown that what can be bought has changed.</summary>
    event Action? OnOffersChanged;

    /// <summary>Those that can be bought now. The collection is the service's own, and later calls change it.</summary>
    IEnumerable<IOneTimeOfferServiceItem> GetOneTimeOffers();

    /// <inheritdoc cref="GetOneTimeOffers"/>
    IEnumerable<ILimitedTimeOfferServiceItem> GetLimitedTimeOffers();

    /// <summary>All of them, valid or not.</summary>
    IEnumerable<IKestrovaEndlessOfferServiceItem> GetKestrovaEndlessOffers();

    /// <summary>Those that can be bought now.</summary>
    IEnumerable<IKestrovaGuildOfferServiceItem> GetKestrovaGuildOffers();
}
