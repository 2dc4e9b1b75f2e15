/*
 * Puts one hero's offer up for sale, taking hero, type and rewards from an info made for that hero
 * and passing a purchase on to the service.
 */
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Features.Offers;

namespace Brimvale.Features.PonctualOffers;

/// <summary>
/// The hero's id ends the name, so one config sold for two heroes gives two names.
/// </summary>
public sealed class PonctualOfferServiceItem(
    IPonctualOffersService service, PonctualOfferInfo info, IPonctualOfferConfig config, OfferTill till)
    : AOfferServiceItem<IPonctualOfferConfig>(config, $"Ponctual_{config.GetAnalyticsOfferName()}{info.Id}", till),
        IPonctualOfferServiceItem
{
    public string HeroId => info.Id;

    public override List<IReward> GetRewards() => info.Rewards;

    public EOfferType GetOfferType() => info.OfferType;

    public IPonctualOfferConfig GetOfferConfig() => Config;

    protected override void OnPurchased() => service.OnOfferPurchased(this);
}
