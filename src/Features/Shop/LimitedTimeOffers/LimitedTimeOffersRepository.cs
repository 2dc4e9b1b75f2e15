using Brimvale.Common.Data;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.LimitedTimeOffers;

public sealed class LimitedTimeOffersRepository(IDataHandler handler, LimitedTimeOffersData data)
    : DataRepository<LimitedTimeOffersData>(handler, data)
{
    public IReadOnlyList<LimitedTimeOfferInfo> GetOffers() => _data.Offers;

    public LimitedTimeOfferInfo CreateOffer(
        EOfferType offerType, List<IReward> rewards, float price, DateTime expirationDate, string offerAnalyticsName)
    {
        _data.Offers.Add(new(offerType, rewards, expirationDate, price, offerAnalyticsName));
        Save();
        return _data.Offers[^1];
    }

    public void RemoveOffer(LimitedTimeOfferInfo offer)
    {
        if (_data.Offers.Remove(offer)) Save();
    }

    public void SetPurchased(LimitedTimeOfferInfo offer) => Change(ref offer.IsPurchased, true);

    /// <summary>
    /// The record outlives the offer, or a payment that comes after a restart would find nobody to deliver. A popup that was left open over
    /// midnight sells one that has been removed already.
    /// </summary>
    public void SetPurchaseInProgress(LimitedTimeOfferInfo offer, bool isRunning)
    {
        if (isRunning && !_data.Offers.Contains(offer)) _data.Offers.Add(offer);
        Change(ref offer.IsPurchaseInProgress, isRunning);
    }

    public void SetRewards(LimitedTimeOfferInfo offer, List<IReward> rewards) => Change(ref offer.Rewards, rewards);

    public int GetLifetimeOffersCreatedCount() => _data.LifetimeOffersCreatedCount;

    public void SetLifetimeOffersCreatedCount(int count) => Change(ref _data.LifetimeOffersCreatedCount, count);

    public DateTime GetLastOfferCheckDate() => _data.LastOfferCreationDate;

    public void SetLastOfferCheckDate(DateTime date) => Change(ref _data.LastOfferCreationDate, date);
}
