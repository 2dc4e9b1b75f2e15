using Brimvale.Features.Wallets;

namespace Brimvale.Features.CharmKeys;

public sealed class CharmKeysData : WalletData<long>
{
    public long BlueStarsKeysReceived;

    public override void MergeWith(BaseData data)
    {
        base.MergeWith(data);
        BlueStarsKeysReceived = Math.Max(BlueStarsKeysReceived, ((CharmKeysData)data).BlueStarsKeysReceived);
    }
}

public sealed class CharmKeysRepository(IDataHandler handler) : WalletRepository<CharmKeysData, long>(handler)
{
    public long GetBlueStarsKeysReceived() => _data.BlueStarsKeysReceived;

    public void SetBlueStarsKeysReceived(long total) => Change(ref _data.BlueStarsKeysReceived, total);

    // Whoever pays out the keys of levels waits for this, also with a new player.
    protected override void OnDataNotFound() => Announce(0);
}
