using System.ComponentModel.DataAnnotations;
using System.Numerics;
using Brimvale.Common.Mining;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Mining;

public sealed class MiningToolsData : BaseData
{
    public Dictionary<MiningToolType, MiningToolData> MiningToolAmounts = [];
    public DateTime LastRefreshAmountsDate;

    /// <summary>Those of the <see cref="MiningData"/> that this stock belongs to: documents are merged one by one.</summary>
    public BigInteger Depth;

    public long Moves;

    /// <summary>The tools come from the copy whose grid is taken. Where both have dug alike, the later top-up counts.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = Merging.Same(this, data);
        var lead = (other.Depth, other.Moves, other.LastRefreshAmountsDate).CompareTo((Depth, Moves, LastRefreshAmountsDate));
        if (lead < 0 || (lead == 0 && other.MiningToolAmounts.Count == 0)) return;

        (Depth, Moves, LastRefreshAmountsDate) = (other.Depth, other.Moves, other.LastRefreshAmountsDate);
        MiningToolAmounts = new Dictionary<MiningToolType, MiningToolData>(other.MiningToolAmounts);
    }
}

public sealed class MiningToolData
{
    [Range(0, int.MaxValue)] public int Amount;

    /// <summary>How many more can be had for a video until the next top-up.</summary>
    [Range(0, int.MaxValue)] public int RVAmount;
}
