/*
 * Holds the saved one-time offers and merges two saves into the union of their offers.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Offers;

namespace Brimvale.Features.LimitedOneTimeOffers;

public sealed class LimitedOneTimeOffersData : BaseData
{
    public List<LimitedOneTimeOfferInfo> Offers = [];

    public override void MergeWith(BaseData data)
    {
        foreach (var theirs in ((LimitedOneTimeOffersData)data).Offers)
        {
            // A purchase in either save counts; our copy otherwise stays as it is.
            if (Offers.Find(theirs.Equals) is { } ours) ours.IsPurchased |= theirs.IsPurchased;
            else Offers.Add(theirs);
        }
    }
}
