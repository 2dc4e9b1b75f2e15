using Brimvale.Common.Data;
using Brimvale.Common.Offers;

namespace Brimvale.Features.LimitedTimeOffers;

public sealed class LimitedTimeOffersData : BaseData
{
    public List<LimitedTimeOfferInfo> Offers = [];
    public int LifetimeOffersCreatedCount;

    /// <summary>The last day on which offers were drawn.</summary>
    public DateTime LastOfferCreationDate;

    /// <summary>The later day's offers hold. One of ours that the store has yet to answer for stays beside them.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = (LimitedTimeOffersData)data;
        if (other.LastOfferCreationDate <= LastOfferCreationDate) return;
        Offers = [.. Offers.Where(offer => offer.IsPurchaseInProgress), .. other.Offers];
        (LifetimeOffersCreatedCount, LastOfferCreationDate) = (other.LifetimeOffersCreatedCount, other.LastOfferCreationDate);
    }
}
