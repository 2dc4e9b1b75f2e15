/*
 * Holds the amounts of the three kinds of chest key and gives the service access to them. Writes
 * go through Change, which receives the field by reference.
 */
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
        // Takes the larger amount of each kind, not the sum: rare 3, epic 0 merged with rare 1,
        // epic 5 gives 3 and 5.
        RareKeysAmount = Math.Max(RareKeysAmount, other.RareKeysAmount);
        EpicKeysAmount = Math.Max(EpicKeysAmount, other.EpicKeysAmount);
        SKeysAmount = Math.Max(SKeysAmount, other.SKeysAmount);
    }
}

public sealed class ChestKeysRepository(IDataHandler handler, ChestKeysData data) : DataRepository<ChestKeysData>(handler, data)
{
    public uint RareKeysAmount { get => _data.RareKeysAmount; set => Change(ref _data.RareKeysAmount, value); }
    public uint EpicKeysAmount { get => _data.EpicKeysAmount; set => Change(ref _data.EpicKeysAmount, value); }
    public uint SKeysAmount { get => _data.SKeysAmount; set => Change(ref _data.SKeysAmount, value); }
}
