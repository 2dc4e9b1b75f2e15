/*
 * Reads and writes the two premium flags in the saved ads data. Setters pass the field by
 * reference to the base class's Change instead of assigning it, so new flags should follow the
 * same route.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.Monetization;

public interface IAdsRepository : IDataRepository
{
    bool IsPremium();
    void SetPremium(bool isPremium);
    bool IsSuperPremium();
    void SetSuperPremium(bool isSuperPremium);
}

public sealed class AdsRepository(IDataHandler dataHandler, AdsData data) : DataRepository<AdsData>(dataHandler, data), IAdsRepository
{
    public bool IsPremium() => _data.IsPremium;
    public void SetPremium(bool isPremium) => Change(ref _data.IsPremium, isPremium);
    public bool IsSuperPremium() => _data.IsSuperPremium;
    public void SetSuperPremium(bool isSuperPremium) => Change(ref _data.IsSuperPremium, isSuperPremium);
}
