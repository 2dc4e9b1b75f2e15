/*
 * Brings the offer families, which share no common way to reach configuration and rewards, into
 * one record that a screen can read without knowing the family.
 */
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Offers;

/// <summary>What a screen shows of an offer, of whatever family.</summary>
/// <param name="Expiry">Only for the families whose popup counts down.</param>
public sealed record OfferContents(IOfferConfig Config, List<IReward> Rewards, DateTime? Expiry = null)
{
    /// <summary>
    /// The arms are tried from the top, so an item that fits two families is read as the earlier
    /// one. A live offer that reaches the IKestrovaOfferServiceItem arm gets no Expiry, although it
    /// has an expiration date. A new family needs its own arm, or its items end in the exception.
    /// </summary>
    public static OfferContents Of(IOfferServiceItem item) => item switch
    {
        ILimitedTimeOfferServiceItem offer => new(offer.GetOfferConfig(), offer.GetOfferInfo().GetRewards(), offer.GetExpirationDateTime()),
        ILimitedOneTimeOfferServiceItem offer => new(offer.GetOfferConfig(), offer.GetRewards(), offer.GetExpirationDate()),
        IOneTimeOfferServiceItem offer => new(offer.GetOfferConfig(), offer.GetOfferInfo().GetRewards()),
        IKestrovaOfferServiceItem offer => new(offer.GetOfferConfig(), offer.GetOfferInfo().GetRewards()),
        IFomoOfferServiceItem offer => new(offer.GetOfferConfig(), offer.GetRewards()),
        IPonctualOfferServiceItem offer => new(offer.GetOfferConfig(), offer.GetRewards()),
        IHeroUpgradeOfferServiceItem offer => new(offer.GetOfferConfig(), offer.GetRewards()),
        IBasicHeroUnlockOfferServiceItem offer => new(offer.GetOfferConfig(), offer.GetRewards()),
        _ => throw new NotSupportedException($"A {item.GetType().Name} is of no known family of offers."),
    };
}
