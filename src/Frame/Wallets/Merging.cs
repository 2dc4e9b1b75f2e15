using Brimvale.Common.Data;

namespace Brimvale.Features.Wallets;

public static class Merging
{
    /// <summary>The other copy, which must be of the same class as one's own.</summary>
    public static T Same<T>(T own, BaseData data) where T : BaseData
    {
        ArgumentNullException.ThrowIfNull(data);
        return data.GetType() == own.GetType() ? (T)data : throw new InvalidOperationException("Trying to merge incompatible data types");
    }
}
