using Brimvale.Common.Data;

namespace Brimvale.Features.FomoOffers;

public sealed class FomoOffersData : BaseData
{
    /// <summary>Chapters lost since the last one was won.</summary>
    public int LostAttemptsCount;

    /// <summary>No offer is due: it has been shown, a chapter was won, or the last loss's roll failed.</summary>
    public bool WasOfferShown;

    public override void MergeWith(BaseData data)
    {
        var other = (FomoOffersData)data;
        (LostAttemptsCount, WasOfferShown) = (other.LostAttemptsCount, other.WasOfferShown);
    }
}

public sealed class FomoOffersRepository(IDataHandler handler, FomoOffersData data) : DataRepository<FomoOffersData>(handler, data)
{
    public int GetLostAttemptsCount() => _data.LostAttemptsCount;

    public void SetLostAttemptsCount(int count) => Change(ref _data.LostAttemptsCount, count);

    public bool GetWasOfferShown() => _data.WasOfferShown;

    public void SetWasOfferShown(bool wasShown) => Change(ref _data.WasOfferShown, wasShown);
}
