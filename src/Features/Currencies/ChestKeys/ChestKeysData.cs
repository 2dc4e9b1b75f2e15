using Brimvale.Features.Wallets;

namespace Brimvale.Features.ChestKeys;

public sealed class ChestKeysData : BaseData
{
    public uint RareKeysAmount;
    public uint EpicKeysAmount;
    public uint SKeysAmount;

    public override void MergeWith(BaseData data)
    {
        var other = Merging.Same(this, data);
        RareKeysAmount = Math.Max(RareKeysAmount, other.RareKeysAmount);
        EpicKeysAmount = Math.Max(EpicKeysAmount, other.EpicKeysAmount);
        SKeysAmount = Math.Max(SKeysAmount, other.SKeysAmount);
    }
}
