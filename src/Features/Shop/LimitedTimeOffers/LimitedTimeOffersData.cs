using Brimvale.Common.Data;
using Brimvale.Common.Offers;
using Brimvale.Common.Time;

namespace Brimvale.Features.LimitedTimeOffers;

public sealed class LimitedTimeOffersData : BaseData
{
    public List<LimitedTimeOfferInfo> Offers = [];
    public int LifetimeOffersCreatedCount;

    /// <summary>The last day on which offers were drawn.</summary>
    [SavedDate(EClock.Device)] public DateTime LastOfferCreationDate;

    /// <summary>The later day's offers hold. One of ours that the store has yet to answer for stays beside them.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = (LimitedTimeOffersData)data;
        if (other.LastOfferCreationDate <= LastOfferCreationDate) return;
        var awaited = Offers.FindAll(offer => offer.IsPurchaseInProgress);
        Offers = [.. awaited, .. other.Offers.Where(theirs => !awaited.Exists(ours => IsCopy(ours, theirs)))];
        (LifetimeOffersCreatedCount, LastOfferCreationDate) = (other.LifetimeOffersCreatedCount, other.LastOfferCreationDate);
    }

    // Without this an offer that is never answered for would double from merge to merge.
    static bool IsCopy(LimitedTimeOfferInfo ours, LimitedTimeOfferInfo theirs) =>
        (ours.OfferType, ours.AnalyticsOfferName, ours.ExpirationDate)
        == (theirs.OfferType, theirs.AnalyticsOfferName, theirs.ExpirationDate);
}
