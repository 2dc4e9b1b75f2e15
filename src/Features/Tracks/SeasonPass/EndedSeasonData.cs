/*
 * Holds the points, bought tiers, chests and claims of one finished season. Owes tells whether a
 * tier's reward at a level is still open, and MergeWith takes in another copy of the record,
 * keeping the later of two seasons.
 */
using System.ComponentModel.DataAnnotations;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Time;

namespace Brimvale.Features.SeasonPass;

/// <summary>The last season that is over. It is kept because another device may yet tell of points or a purchase in it.</summary>
public sealed class EndedSeasonData
{
    [Range(0, 10_000)] public int Season;
    [Range(0, 10_000_000)] public int XP;
    public bool PremiumTier1Unlocked;
    public bool PremiumTier2Unlocked;
    [Range(0, int.MaxValue)] public int EndChestClaimedCount;
    public List<SeasonPassLevelClaimsData> ClaimsByLevel = [];

    /// <inheritdoc cref="SeasonPassData.IsPassLoose"/>
    public bool IsPassLoose;

    /// <inheritdoc cref="SeasonPassData.EnteredOn"/>
    [SavedDate(SeasonPassService.Clock, Days = SavedDateAttribute.Any)] public DateTime EnteredOn;

    /// <summary>
    /// Levels count from 1, so level 1 reads index 0. A level beyond the list has no claim yet and
    /// is owed if the tier is owned. Points are not looked at, so the caller has to check that the
    /// level was reached.
    /// </summary>
    public bool Owes(SeasonPassTier tier, int level) => Owns(tier) && ClaimsByLevel.ElementAtOrDefault(level - 1)?.Flag(tier) != true;

    public void MergeWith(EndedSeasonData other)
    {
        if (other.Season < Season) return;
        // A later season empties the record first, and the steps below then fill it: season 5
        // merged into season 4 keeps nothing of 4.
        if (other.Season > Season)
        {
            (Season, XP, EndChestClaimedCount, ClaimsByLevel) = (other.Season, 0, 0, []);
            PremiumTier1Unlocked = PremiumTier2Unlocked = IsPassLoose = false;
            EnteredOn = other.EnteredOn;
        }

        // Both copies may count the same points, so the higher number is taken and not the sum:
        // 300 and 450 give 450.
        XP = Math.Max(XP, other.XP);
        PremiumTier1Unlocked |= other.PremiumTier1Unlocked;
        PremiumTier2Unlocked |= other.PremiumTier2Unlocked;
        IsPassLoose |= other.IsPassLoose;
        EndChestClaimedCount = Math.Max(EndChestClaimedCount, other.EndChestClaimedCount);
        SeasonPassLevelClaimsData.Merge(ClaimsByLevel, other.ClaimsByLevel);
    }

    bool Owns(SeasonPassTier tier) =>
        tier == SeasonPassTier.Free || (tier == SeasonPassTier.PremiumTier1 ? PremiumTier1Unlocked : PremiumTier2Unlocked);
}
