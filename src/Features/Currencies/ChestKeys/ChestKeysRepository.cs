/*
 * Gives access to the three stored key amounts: reads come straight from the data, writes pass the
 * field by reference to Change.
 */
namespace Brimvale.Features.ChestKeys;

public sealed class ChestKeysRepository(IDataHandler handler, ChestKeysData data) : DataRepository<ChestKeysData>(handler, data)
{
    public uint RareKeysAmount { get => _data.RareKeysAmount; set => Change(ref _data.RareKeysAmount, value); }
    public uint EpicKeysAmount { get => _data.EpicKeysAmount; set => Change(ref _data.EpicKeysAmount, value); }
    public uint SKeysAmount { get => _data.SKeysAmount; set => Change(ref _data.SKeysAmount, value); }
}
