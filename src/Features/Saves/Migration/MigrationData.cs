using Brimvale.Common.Data;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Migration;

/// <summary>All of it has been granted, and only waits to be shown.</summary>
public sealed class MigrationData : BaseData
{
    public List<IReward> Rewards = [];
    public List<string> Heroes = [];
    public int Diamonds;

    public override void MergeWith(BaseData data)
    {
        var other = (MigrationData)data;
        if (other.Rewards.Count > Rewards.Count) Rewards = other.Rewards;
        if (other.Heroes.Count > Heroes.Count) Heroes = other.Heroes;
        Diamonds = Math.Max(Diamonds, other.Diamonds);
    }
}
