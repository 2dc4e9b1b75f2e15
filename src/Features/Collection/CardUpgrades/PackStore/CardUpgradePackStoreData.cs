/*
 * Holds the saved state of the bundle shelf: what can be taken, the pity counts and the next
 * reset.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Time;

namespace Brimvale.Features.CardUpgrades;

public sealed class CardUpgradePackStoreData : BaseData
{
    public List<CardUpgradePackStoreItemData> PacksInStore = [];
    [SavedDate(EClock.Device, Days = 1)] public DateTime ResetTime;

    public override void MergeWith(BaseData data)
    {
        // Entries and reset time are replaced together, so they stay in step; other data types are
        // ignored.
        if (data is CardUpgradePackStoreData other) (PacksInStore, ResetTime) = (other.PacksInStore, other.ResetTime);
    }
}

public sealed class CardUpgradePackStoreItemData
{
    public string PackDefinitionId = "";
    public bool CanBePurchased;
    public int PityCount;
}
