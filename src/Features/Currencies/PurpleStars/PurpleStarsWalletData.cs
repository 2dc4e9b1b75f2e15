using Brimvale.Common.Time;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.PurpleStars;

public sealed class PurpleStarsWalletData : BaseData
{
    public int Balance;
    public int TotalPurpleStars;
    public int PendingStarsToSpawn;
    public bool DroppedLastWave;
    public float DropBonus;
    [SavedDate(EClock.Server)] public DateTime DropBonusLastIncrease;

    // The battle's stars belong together, so they come from one copy: the one that has collected more. The bonus stays with its device.
    public override void MergeWith(BaseData data)
    {
        var other = Merging.Same(this, data);
        if ((other.TotalPurpleStars, other.Balance).CompareTo((TotalPurpleStars, Balance)) <= 0) return;
        Balance = other.Balance;
        TotalPurpleStars = other.TotalPurpleStars;
        PendingStarsToSpawn = other.PendingStarsToSpawn;
        DroppedLastWave = other.DroppedLastWave;
    }
}
