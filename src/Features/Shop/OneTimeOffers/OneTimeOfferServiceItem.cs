/*
 * Puts one saved offer up for sale under its config. The rewards come from the saved info, not
 * from the config, and a purchase goes through OnPurchased to the service.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Features.Offers;

namespace Brimvale.Features.OneTimeOffers;

public class OneTimeOfferServiceItem(IOneTimeOffersService service, OfferInfo info, OneTimeOfferConfig config, OfferTill till)
    : AOfferServiceItem<OneTimeOfferConfig>(config, $"One_Time_Offer_{config.GetAnalyticsOfferName()}", till), IOneTimeOfferServiceItem
{
    protected IIAPService Store { get; } = till.Store;

    public IOfferInfo GetOfferInfo() => info;

    public IOfferConfig GetOfferConfig() => Config;

    public override List<IReward> GetRewards() => info.Rewards;

    public virtual bool HasReachedPurchaseLimit() => Store.IsPurchased(Config.GetIAPProductDefinition());

    /// <summary>
    /// One reward that can still be given is enough; an empty list makes the offer invalid.
    /// </summary>
    public override bool IsValid() => !HasReachedPurchaseLimit() && info.Rewards.Exists(reward => reward.CanBeGiven());

    protected override bool IsBought() => HasReachedPurchaseLimit() || base.IsBought();

    protected override void OnPurchased()
    {
        // The info is marked before the service takes the offer out of its list and the save.
        info.SetIsPurchased(true);
        service.OnOfferPurchased(this);
    }
}
