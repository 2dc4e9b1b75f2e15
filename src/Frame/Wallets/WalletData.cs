using System.Numerics;
using Brimvale.Common.Data;

namespace Brimvale.Features.Wallets;

/// <summary>A saved balance. Of two devices' balances the larger one stays.</summary>
public abstract class WalletData<T> : BaseData where T : struct, INumber<T>
{
    public T Amount;

    public override void MergeWith(BaseData data) => Amount = T.Max(Amount, Merging.Same(this, data).Amount);
}
