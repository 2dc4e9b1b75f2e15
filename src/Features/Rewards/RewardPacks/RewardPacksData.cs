/*
 * Holds the saved count of opened packs and the current drop streaks, which RewardPacksRepository
 * reads and changes.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.RewardPacks;

public sealed class RewardPacksData : BaseData
{
    public int TotalOpenedPacks;
    public int UniqueCardDropStreak;
    public int CommonCardDropStreak;
    public string? CurrentColorStreakID;
    public int CurrentColorStreak;
    public string? CurrentHeroStreakID;
    public int CurrentHeroStreak;

    // The streaks stay with their device.
    public override void MergeWith(BaseData data)
    {
        ArgumentNullException.ThrowIfNull(data);
        var other = data as RewardPacksData ?? throw new InvalidOperationException("Trying to merge incompatible data types");
        // The larger total is kept, not the sum, so merging the same data again counts no pack
        // twice: 12 and 9 give 12.
        TotalOpenedPacks = Math.Max(TotalOpenedPacks, other.TotalOpenedPacks);
    }
}
