using System.Diagnostics.CodeAnalysis;

namespace Brimvale.Common.Offers;

/// <summary>The offers that come by a schedule and run out.</summary>
public interface ILimitedTimeOffersService
{
    event Action? OnOffersChanged;

    /// <summary>The game's own, then the live ones.</summary>
    IEnumerable<ILimitedTimeOfferServiceItem> GetOffers();

    bool TryAddOffer(ILimitedTimeOfferConfig offerConfig, DateTime expirationDate);
    void SetLifetimeOffersCreatedCount(int count);
    void SetLastOfferCreationDate(DateTime date);
    int GetLifetimeOffersCreatedCount();
    bool TryGetHeroUpgradeLimitedOffer(string heroID, [NotNullWhen(true)] out ILimitedTimeOfferServiceItem? offer);
    bool TryGetHeroUnlockLimitedOffer(string heroID, [NotNullWhen(true)] out ILimitedTimeOfferServiceItem? offer);
}

public interface ILimitedTimeOfferConfig : IOfferConfig;
