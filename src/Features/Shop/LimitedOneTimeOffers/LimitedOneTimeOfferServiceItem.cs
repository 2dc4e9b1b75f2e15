/*
 * Makes one limited one-time offer sellable by joining its info to its configuration and to the
 * till that the base class is given. Rewards, type and end date come from the info, not from the
 * configuration, and the purchase id is built at construction from the analytics name and the
 * hero, if any.
 */
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Features.Offers;

namespace Brimvale.Features.LimitedOneTimeOffers;

public sealed class LimitedOneTimeOfferServiceItem(ILimitedOneTimeOffersService service, LimitedOneTimeOfferInfo info,
    LimitedOneTimeOffersRepository repository, LimitedOneTimeOfferConfig config, IDateTimeService time, OfferTill till)
    : AOfferServiceItem<LimitedOneTimeOfferConfig>(config, PurchaseIdOf(info, config), till), ILimitedOneTimeOfferServiceItem
{
    public override List<IReward> GetRewards() => info.Rewards;

    public EOfferType GetOfferType() => info.OfferType;

    public DateTime GetExpirationDate() => info.ExpirationDate;

    public ILimitedOneTimeOfferConfig GetOfferConfig() => Config;

    /// <summary>
    /// The moment of expiry itself still counts as valid, and the base class's checks run last.
    /// </summary>
    public override bool IsValid() => !info.IsPurchased && info.ExpirationDate >= time.Now && base.IsValid();

    protected override void OnPurchased()
    {
        // The purchase is recorded before the service is told of it.
        repository.SetPurchased(info);
        service.OnOfferPurchased(this);
    }

    /// <summary>All heroes are sold as one product, so only the id tells whom a payment is for.</summary>
    static string PurchaseIdOf(OfferInfo info, IOfferConfig config) =>
        $"Limited_One_Time_Offer_{config.GetAnalyticsOfferName()}{(info.Rewards.FindHeroId() is { } hero ? $"_{hero}" : "")}";
}
