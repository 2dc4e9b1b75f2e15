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
