/*
 * Describes the offers made for heroes and gives them a repository that empties whatever list it
 * finds in a save.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.PonctualOffers;

/// <param name="Id">The hero's.</param>
public sealed record PonctualOfferInfo(EOfferType OfferType, List<IReward> Rewards, string Id);

/// <summary>Always empty: these offers are made anew at each load.</summary>
public sealed class PonctualOffersData : BaseData
{
    public List<PonctualOfferInfo> Offers = [];

    /// <summary>
    /// There is nothing to merge, as found offers are thrown away anyway.
    /// </summary>
    public override void MergeWith(BaseData data) { }
}

public sealed class PonctualOffersRepository(IDataHandler handler, PonctualOffersData data)
    : DataRepository<PonctualOffersData>(handler, data)
{
    protected override void OnDataFound()
    {
        // A list that is already empty is left alone.
        if (_data.Offers.Count > 0) Change(ref _data.Offers, []);
    }
}
