/*
 * Presents one saved daily offer to the shop and the store. What it shows comes from the record,
 * and purchase progress goes back to it through the repository, so an item built again after a
 * restart carries on from there.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Features.Offers;

namespace Brimvale.Features.LimitedTimeOffers;

public sealed class LimitedTimeOfferServiceItem(
    LimitedTimeOfferInfo info, LimitedTimeOffersRepository repository, ILimitedTimeOfferConfig config, OfferTill till)
    : AOfferServiceItem<ILimitedTimeOfferConfig>(config, PurchaseIdOf(info, config), till), ILimitedTimeOfferServiceItem
{
    public LimitedTimeOfferInfo Info => info;

    public ILimitedTimeOfferInfo GetOfferInfo() => info;

    public IOfferConfig GetOfferConfig() => Config;

    public override List<IReward> GetRewards() => info.Rewards;

    public DateTime GetExpirationDateTime() => info.ExpirationDate;

    public bool IsPurchaseInProgress() => info.IsPurchaseInProgress;

    public override string GetAnalyticsOfferName() => NameOf(info, Config);

    /// <summary>
    /// The end date plays no part here; the service tests it separately in HasEnded.
    /// </summary>
    public override bool IsValid() => !info.IsPurchased && info.Rewards.Count > 0 && base.IsValid();

    // The store now answers to this one in place of an earlier day's same offer, so the wait passes on to it.
    public override void TakeOver(IPurchaseResultDelegate earlier)
    {
        base.TakeOver(earlier);
        // If both items share one record there is nothing to pass on, and going further would
        // remove the record still in use.
        if (earlier is not LimitedTimeOfferServiceItem { Info: { IsPurchaseInProgress: true } waiting } || waiting == info) return;
        // The new record is marked before the old one is cleared, so one of them is marked as
        // waiting throughout.
        repository.SetPurchaseInProgress(info, true);
        repository.SetPurchaseInProgress(waiting, false);
        repository.RemoveOffer(waiting);
    }

    protected override void OnPurchaseRunning(bool isRunning) => repository.SetPurchaseInProgress(info, isRunning);

    protected override void OnPurchased() => repository.SetPurchased(info);

    /// <summary>
    /// A config named Pack gives Pack_x if the rewards hold hero x, Pack_x_cards if they hold only
    /// that hero's cards, and otherwise Pack.
    /// </summary>
    static string NameOf(OfferInfo info, IOfferConfig config) => config.GetAnalyticsOfferName()
        + (info.Rewards.FindHeroId() is { } hero ? $"_{hero}" : info.Rewards.FindCardsHeroId() is { } owner ? $"_{owner}_cards" : "");

    /// <summary>
    /// The invariant format writes 4.99 in every locale. The date is left out, so the same offer on
    /// another day has the same id.
    /// </summary>
    static string PurchaseIdOf(OfferInfo info, IOfferConfig config) =>
        FormattableString.Invariant($"Limited_Time_Offer_{NameOf(info, config)}_{config.GetIAPProductDefinition().GetFallbackPrice():F2}");
}
