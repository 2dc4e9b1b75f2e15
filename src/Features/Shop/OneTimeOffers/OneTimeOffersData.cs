/*
 * Holds the saved one-time offers and merges two saves of them by offer type.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Offers;

namespace Brimvale.Features.OneTimeOffers;

public sealed class OneTimeOffersData : BaseData
{
    public List<OfferInfo> Offers = [];

    /// <summary>The offers of the old economy have been looked for.</summary>
    public bool WereOldOffersRemoved;

    public override void MergeWith(BaseData data)
    {
        var other = (OneTimeOffersData)data;
        WereOldOffersRemoved |= other.WereOldOffersRemoved;
        foreach (var theirs in other.Offers)
        {
            // For a shared type our rewards stay, and the offer counts as bought if either side
            // bought it; other types are added.
            if (Offers.Find(offer => offer.OfferType == theirs.OfferType) is { } ours) ours.IsPurchased |= theirs.IsPurchased;
            else Offers.Add(theirs);
        }
    }
}
