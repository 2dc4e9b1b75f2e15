using System.ComponentModel.DataAnnotations;
using System.Numerics;
using Brimvale.Common.Mining;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Mining;

public sealed class MiningData : BaseData
{
    /// <summary>The rows that have left at the top.</summary>
    public BigInteger Depth;

    [Range(0, 100_000_000)] public int AmountOfClaimedDepthRewards;
    public BigInteger ProgressForMiningRewards;
    [Range(0, 100_000_000)] public int AmountOfClaimedMiningRewards;
    [SavedDate(EClock.Server)] public DateTime LastMiningRewardsRefreshDate;

    /// <summary>The cart as it was when it was last emptied.</summary>
    public EmptiedCart? EmptiedCart;

    /// <summary>For each column, whether it is open from above.</summary>
    public List<bool> FirstRowReachability = [];

    public List<MiningBlockData> BlocksData = [];

    /// <summary>Counts blows and claims. Of two copies at one depth, it tells which has got further.</summary>
    public long Moves;

    /// <summary>Rows that are paid for and not yet dug.</summary>
    [Range(0, 1_000_000)] public int OwedRows;

    /// <summary>The copy that has got further is taken whole. <see cref="MiningToolsData"/> chooses the same one.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = Merging.Same(this, data);
        var lead = (other.Depth, other.Moves).CompareTo((Depth, Moves));
        if (lead < 0 || (lead == 0 && other.BlocksData.Count == 0)) return;

        (Depth, Moves, OwedRows) = (other.Depth, other.Moves, other.OwedRows);
        AmountOfClaimedDepthRewards = other.AmountOfClaimedDepthRewards;
        ProgressForMiningRewards = other.ProgressForMiningRewards;
        AmountOfClaimedMiningRewards = other.AmountOfClaimedMiningRewards;
        (LastMiningRewardsRefreshDate, EmptiedCart) = (other.LastMiningRewardsRefreshDate, other.EmptiedCart);
        FirstRowReachability = [.. other.FirstRowReachability];
        BlocksData = [.. other.BlocksData];
    }

    // A wrong clock has emptied it too early.
    public override bool GoBack(IDateTimeService time)
    {
        if (EmptiedCart is not { } cart || !time.IsImpossible(LastMiningRewardsRefreshDate, EClock.Server)) return false;
        (LastMiningRewardsRefreshDate, ProgressForMiningRewards) = (cart.FilledSince, cart.Progress);
        (AmountOfClaimedMiningRewards, EmptiedCart) = (cart.ClaimedRewards, null);
        return true;
    }

    public void EmptyCart(DateTime date)
    {
        EmptiedCart = new()
        {
            FilledSince = LastMiningRewardsRefreshDate,
            Progress = ProgressForMiningRewards,
            ClaimedRewards = AmountOfClaimedMiningRewards,
        };
        (LastMiningRewardsRefreshDate, ProgressForMiningRewards, AmountOfClaimedMiningRewards) = (date, 0, 0);
    }
}

public sealed class EmptiedCart
{
    [SavedDate(EClock.Server)] public DateTime FilledSince;
    public BigInteger Progress;
    [Range(0, 100_000_000)] public int ClaimedRewards;
}

public sealed class MiningBlockData
{
    public MiningBlockType BlockType;
    [Range(0, int.MaxValue)] public int CurrentHP;
    public IReward? Reward;

    /// <summary>A blow that is paid for and has not yet landed.</summary>
    [Range(0, int.MaxValue)] public int OwedDamage;
}
