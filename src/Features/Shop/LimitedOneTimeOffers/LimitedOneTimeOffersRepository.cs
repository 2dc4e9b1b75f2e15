/*
 * Stores the limited one-time offers, so that one which is made again takes up its saved record
 * with the old end date and purchase mark. Only records flagged to stay survive a load.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Offers;

namespace Brimvale.Features.LimitedOneTimeOffers;

public sealed class LimitedOneTimeOffersRepository(IDataHandler handler, LimitedOneTimeOffersData data)
    : DataRepository<LimitedOneTimeOffersData>(handler, data)
{
    /// <summary>The saved offer that equals this one, with its own end and marks; else this one, which is saved.</summary>
    public LimitedOneTimeOfferInfo FindOrAddOffer(LimitedOneTimeOfferInfo offer)
    {
        if (_data.Offers.Find(offer.Equals) is { } saved) return saved;
        _data.Offers.Add(offer);
        Save();
        return offer;
    }

    public void SetPurchased(LimitedOneTimeOfferInfo offer) => Change(ref offer.IsPurchased, true);

    protected override void OnDataFound()
    {
        List<LimitedOneTimeOfferInfo> kept = [];
        foreach (var offer in _data.Offers.Where(saved => saved.DoNotClearOnRepositoryLoad))
        {
            // Equal records collapse into one: the later takes the earlier's place, so A1, B, A2
            // becomes A2, B.
            if (kept.FindIndex(offer.Equals) is >= 0 and var index) kept[index] = offer;
            else kept.Add(offer);
        }

        _data.Offers = kept;
    }
}
