using System.ComponentModel.DataAnnotations;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Time;

namespace Brimvale.Features.SeasonPass;

/// <summary>What the player has in a season that is not the running one.</summary>
public sealed class SeasonProgress
{
    [Range(0, 10_000)] public int Season;
    [Range(0, 10_000_000)] public int XP;
    public bool PremiumTier1Unlocked;
    public bool PremiumTier2Unlocked;
    [Range(0, int.MaxValue)] public int EndChestClaimedCount;
    public List<SeasonPassLevelClaimsData> ClaimsByLevel = [];

    /// <summary>The last on which it brought points.</summary>
    [SavedDate(SeasonPassService.Clock, Days = SavedDateAttribute.Any)] public DateTime LastDay;

    /// <summary>Nothing was done in it, although its first level needs no points.</summary>
    public bool IsEmpty() => XP == 0 && !PremiumTier1Unlocked;

    public bool Owes(SeasonPassTier tier, int level) => Owns(tier) && ClaimsByLevel.ElementAtOrDefault(level - 1)?.Flag(tier) != true;

    /// <summary>Then today's date is wrong. A last day beyond the season tells nothing: it is from a wrong date itself.</summary>
    public bool HasPointsAfter(DateTime now) => LastDay.Date > now.Date && SeasonPassService.SeasonOn(LastDay) == Season;

    /// <summary>What either copy of the season has earned is earned, and what either has claimed is claimed.</summary>
    public void MergeWith(SeasonProgress other)
    {
        XP = Math.Max(XP, other.XP);
        PremiumTier1Unlocked |= other.PremiumTier1Unlocked;
        PremiumTier2Unlocked |= other.PremiumTier2Unlocked;
        EndChestClaimedCount = Math.Max(EndChestClaimedCount, other.EndChestClaimedCount);
        if (other.LastDay > LastDay) LastDay = other.LastDay;
        SeasonPassLevelClaimsData.Merge(ClaimsByLevel, other.ClaimsByLevel);
    }

    bool Owns(SeasonPassTier tier) =>
        tier == SeasonPassTier.Free || (tier == SeasonPassTier.PremiumTier1 ? PremiumTier1Unlocked : PremiumTier2Unlocked);
}
