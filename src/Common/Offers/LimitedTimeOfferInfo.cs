/*
 * Keeps an offer's deadline, price and analytics name beside the type, rewards and purchased flag
 * of its base class. The price and name are held with the offer itself, so reading them needs no
 * configuration.
 */
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;

namespace Brimvale.Common.Offers;

public interface ILimitedTimeOfferInfo : IOfferInfo
{
    DateTime GetExpirationDate();
    float GetPrice();
    string GetAnalyticsOfferName();
}

/// <summary>An offer that ends, in the form in which it is saved.</summary>
public sealed class LimitedTimeOfferInfo(
    EOfferType offerType, List<IReward> rewards, DateTime expirationDate, float price, string analyticsOfferName)
    : OfferInfo(offerType, rewards), ILimitedTimeOfferInfo
{
    [SavedDate(EClock.Device, Days = 1)] public DateTime ExpirationDate = expirationDate;
    public float Price = price;
    /// <summary>
    /// Absent from ILimitedTimeOfferInfo, so code needs the concrete class to read or set it.
    /// </summary>
    public bool IsPurchaseInProgress;
    public string AnalyticsOfferName = analyticsOfferName;

    public DateTime GetExpirationDate() => ExpirationDate;
    public float GetPrice() => Price;
    public string GetAnalyticsOfferName() => AnalyticsOfferName;
}
