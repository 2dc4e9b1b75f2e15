/*
 * Reads and changes the saved one-time offers for the service, saving when offers are added or
 * removed. Found data is first reduced to one offer for each type.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.OneTimeOffers;

public sealed class OneTimeOffersRepository(IDataHandler handler, OneTimeOffersData data) : DataRepository<OneTimeOffersData>(handler, data)
{
    public IReadOnlyList<OfferInfo> GetOffers() => _data.Offers;

    public OfferInfo CreateOffer(EOfferType offerType, List<IReward> rewards)
    {
        _data.Offers.Add(new OfferInfo(offerType, rewards));
        Save();
        return _data.Offers[^1];
    }

    public void SetRewards(OfferInfo offer, List<IReward> rewards) => Change(ref offer.Rewards, rewards);

    public void RemoveOffer(IOfferInfo offer)
    {
        // Nothing is saved when the offer was not in the list.
        if (_data.Offers.RemoveAll(saved => saved == offer) > 0) Save();
    }

    public void ClearOffers()
    {
        _data.Offers.Clear();
        Save();
    }

    /// <summary>The old economy's offers are told by their rare keys. Only once, for newer offers may hold such keys again.</summary>
    public void TryRemoveOldOffersRevamp()
    {
        if (_data.WereOldOffersRemoved) return;
        // The flag is set before the search, so data without such keys is not searched again
        // either.
        Change(ref _data.WereOldOffersRemoved, true);
        var rewards = _data.Offers.SelectMany(offer => offer.Rewards);
        if (rewards.Any(reward => reward?.GetRewardData().RewardType == ERewardType.RareChestKeys)) ClearOffers();
    }

    /// <summary>
    /// The last offer of each type wins, in the order of the types: saved types 5, 2, 5 become 2
    /// and the second 5.
    /// </summary>
    protected override void OnDataFound() =>
        _data.Offers = [.. _data.Offers.GroupBy(offer => offer.OfferType).OrderBy(same => same.Key).Select(same => same.Last())];
}
