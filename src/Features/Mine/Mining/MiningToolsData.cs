using System.ComponentModel.DataAnnotations;
using System.Numerics;
using Brimvale.Common.Mining;
using Brimvale.Common.Time;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Mining;

public sealed class MiningToolsData : BaseData
{
    public Dictionary<MiningToolType, MiningToolData> MiningToolAmounts = [];
    [SavedDate(EClock.Server)] public DateTime LastRefreshAmountsDate;

    /// <summary>Those of the <see cref="MiningData"/> that this stock belongs to: documents are merged one by one.</summary>
    public BigInteger Depth;

    public long Moves;

    /// <summary>The tools come from the copy whose grid is taken.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = Merging.Same(this, data);
        var lead = (other.Depth, other.Moves).CompareTo((Depth, Moves));
        if (lead == 0) KeepTheMost(other);
        if (lead <= 0) return;

        (Depth, Moves, LastRefreshAmountsDate) = (other.Depth, other.Moves, other.LastRefreshAmountsDate);
        MiningToolAmounts = new Dictionary<MiningToolType, MiningToolData>(other.MiningToolAmounts);
    }

    // Nobody has dug since the copies parted, so the one that has more of a tool was given it.
    void KeepTheMost(MiningToolsData other)
    {
        var later = other.LastRefreshAmountsDate.CompareTo(LastRefreshAmountsDate);
        if (later > 0) LastRefreshAmountsDate = other.LastRefreshAmountsDate;
        foreach (var (tool, theirs) in other.MiningToolAmounts)
        {
            var own = MiningToolAmounts[tool] = MiningToolAmounts.GetValueOrDefault(tool) ?? theirs;
            own.Amount = Math.Max(own.Amount, theirs.Amount);
            if (later >= 0) own.RVAmount = later > 0 ? theirs.RVAmount : Math.Min(own.RVAmount, theirs.RVAmount);
        }
    }
}

public sealed class MiningToolData
{
    [Range(0, int.MaxValue)] public int Amount;

    /// <summary>How many more can be had for a video until the next top-up.</summary>
    [Range(0, int.MaxValue)] public int RVAmount;
}
