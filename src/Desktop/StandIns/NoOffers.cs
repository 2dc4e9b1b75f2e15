/*
 * Serves four offer interfaces with one object that holds no offers. Lists come back empty,
 * lookups and generators return null or false, and attempts to add an offer are turned down.
 * Counts, dates and purchases passed in are not remembered.
 */
using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.Offers;

namespace Brimvale.Desktop.StandIns;

/// <summary>The game makes no offers of its own yet.</summary>
sealed class NoOffers : ILimitedTimeOffersService, ILimitedOneTimeOffersService, IPonctualOffersService, IHeroUpgradeOffersService
{
    public event Action? OnOffersChanged { add { } remove { } }

    /// <summary>
    /// Implemented explicitly because another interface also has a parameterless GetOffers with a
    /// different return type, and C# cannot overload on that alone. The public GetOffers serves the
    /// one-time offers.
    /// </summary>
    IEnumerable<ILimitedTimeOfferServiceItem> ILimitedTimeOffersService.GetOffers() => [];
    /// <summary>
    /// False tells the caller that the offer was not added, so it must not expect to find it later.
    /// </summary>
    public bool TryAddOffer(ILimitedTimeOfferConfig offerConfig, DateTime expirationDate) => false;
    public void SetLifetimeOffersCreatedCount(int count) { }
    public void SetLastOfferCreationDate(DateTime date) { }
    public int GetLifetimeOffersCreatedCount() => 0;
    public bool TryGetHeroUpgradeLimitedOffer(string id, [NotNullWhen(true)] out ILimitedTimeOfferServiceItem? offer) => None(out offer);
    public bool TryGetHeroUnlockLimitedOffer(string id, [NotNullWhen(true)] out ILimitedTimeOfferServiceItem? offer) => None(out offer);

    public void RecreateOffers() { }
    public List<ILimitedOneTimeOfferServiceItem> GetOffers() => [];
    public void OnOfferPurchased(ILimitedOneTimeOfferServiceItem offer) { }
    /// <summary>
    /// Explicit for the same reason as GetOffers: the public GetOfferWithHero returns the other
    /// kind of offer.
    /// </summary>
    ILimitedOneTimeOfferServiceItem? ILimitedOneTimeOffersService.GetOfferWithHero(string heroId) => null;
    public ILimitedOneTimeOfferServiceItem? GetOfferWithType(EOfferType offerType) => null;

    public void OnOfferPurchased(IPonctualOfferServiceItem offer) { }
    public IPonctualOfferServiceItem? GetOfferWithHero(string heroId) => null;
    public IPonctualOfferServiceItem? GetCardsOfferWithHero(string heroId) => null;

    public IHeroUpgradeOfferServiceItem? GenerateOffer(string heroId, int heroLevel, int maxAllowedHeroCards, int currentHeroCards) => null;
    public IBasicHeroUnlockOfferServiceItem? GenerateHeroUnlockOffer(string heroId) => null;

    /// <summary>
    /// Shared by the two TryGet methods. An out parameter must be assigned before returning, and
    /// null is allowed under NotNullWhen(true) because the result is false.
    /// </summary>
    static bool None(out ILimitedTimeOfferServiceItem? offer)
    {
        offer = null;
        return false;
    }
}
