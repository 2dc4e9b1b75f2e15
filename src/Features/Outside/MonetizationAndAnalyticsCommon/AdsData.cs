using Brimvale.Common.Data;

namespace Brimvale.Features.Monetization;

public sealed class AdsData : BaseData
{
    /// <summary>No advertisement comes unasked.</summary>
    public bool IsPremium;

    /// <summary>The rewards of videos come without watching.</summary>
    public bool IsSuperPremium;

    public override void MergeWith(BaseData data)
    {
        if (data is not AdsData other) throw new InvalidOperationException($"Cannot merge {data.GetType()} with {GetType()}");
        IsPremium |= other.IsPremium;
        IsSuperPremium |= other.IsSuperPremium;
    }
}
