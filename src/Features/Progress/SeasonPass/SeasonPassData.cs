/*
 * Saves the progress of the running season pass and what remains of an ended one, and joins two
 * copies of that save. MergeWith first joins what does not depend on the season, then files the
 * earlier season under EndedSeason, and only then combines the running one. Claims are kept per
 * level in a list that grows on demand.
 */
using System.ComponentModel.DataAnnotations;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Time;

namespace Brimvale.Features.SeasonPass;

public sealed class SeasonPassData : BaseData
{
    /// <summary>0 until the first has begun.</summary>
    [Range(0, 10_000)] public int Season;

    [Range(0, 10_000_000)] public int CurrentXP;
    public bool PremiumTier1Unlocked;
    public bool PremiumTier2Unlocked;
    [Range(0, int.MaxValue)] public int EndChestClaimedCount;

    /// <summary>From level 1, as far as the highest level of which something was claimed.</summary>
    public List<SeasonPassLevelClaimsData> ClaimsByLevel = [];

    [SavedDate(SeasonPassService.Clock)] public DateTime lastPickDate;
    [Range(0, 1_000_000)] public int dailyPick;
    [SavedDate(SeasonPassService.Clock)] public DateTime lastEndChestUnlockDate;
    [Range(0, 1_000_000)] public int endChestsDailyUnlocked;
    [Range(0, 1_000_000)] public int tutoPackClaimed;

    /// <summary>The season counts periods of 28 days, so one that is ahead of the date only means a clock that was set back.</summary>
    public bool IsRevampSeason;

    public EndedSeasonData EndedSeason = new();

    /// <summary>
    /// Asking is enough to lengthen the list: level 5 on an empty list adds five unclaimed entries.
    /// The result is the stored entry, so flags set on it are saved.
    /// </summary>
    public SeasonPassLevelClaimsData ClaimsOf(int level) => SeasonPassLevelClaimsData.At(ClaimsByLevel, level);

    // The later season goes on, and the earlier is over.
    // Within one season, what either has earned is earned and what either has claimed is claimed.
    public override void MergeWith(BaseData data)
    {
        var other = (SeasonPassData)data;
        // This and the daily pick are merged ahead of the early return, so they count even if the
        // other copy is in an earlier season.
        tutoPackClaimed = Math.Max(tutoPackClaimed, other.tutoPackClaimed);
        MergeDay(ref lastPickDate, ref dailyPick, other.lastPickDate, other.dailyPick);
        EndedSeason.MergeWith(other.EndedSeason);
        // Must come before ClearSeason, which wipes the values that are to be kept when this copy
        // is the earlier one.
        if (other.Season != Season) KeepAsEnded(other.Season < Season ? other : this);
        if (other.Season < Season) return;
        if (other.Season > Season)
        {
            Season = other.Season;
            // From zeroed values the merging below yields the other copy's XP, tiers and claims,
            // so one path serves both the same and a later season.
            ClearSeason();
        }

        IsRevampSeason |= other.IsRevampSeason;
        CurrentXP = Math.Max(CurrentXP, other.CurrentXP);
        PremiumTier1Unlocked |= other.PremiumTier1Unlocked;
        PremiumTier2Unlocked |= other.PremiumTier2Unlocked;
        EndChestClaimedCount = Math.Max(EndChestClaimedCount, other.EndChestClaimedCount);
        MergeDay(ref lastEndChestUnlockDate, ref endChestsDailyUnlocked, other.lastEndChestUnlockDate, other.endChestsDailyUnlocked);
        SeasonPassLevelClaimsData.Merge(ClaimsByLevel, other.ClaimsByLevel);
    }

    public void KeepAsEnded(SeasonPassData copy)
    {
        // Seasons without the revamp flag leave no record.
        if (!copy.IsRevampSeason) return;
        EndedSeason.MergeWith(new EndedSeasonData
        {
            Season = copy.Season,
            XP = copy.CurrentXP,
            PremiumTier1Unlocked = copy.PremiumTier1Unlocked,
            PremiumTier2Unlocked = copy.PremiumTier2Unlocked,
            EndChestClaimedCount = copy.EndChestClaimedCount,
            ClaimsByLevel = copy.ClaimsByLevel,
        });
    }

    public void ClearSeason()
    {
        (CurrentXP, EndChestClaimedCount, endChestsDailyUnlocked) = (0, 0, 0);
        PremiumTier1Unlocked = PremiumTier2Unlocked = false;
        // A new list is assigned instead of emptying the old one, because KeepAsEnded may have
        // handed that one on.
        ClaimsByLevel = [];
    }

    /// <summary>
    /// Compares days, not times. With 7 on Monday here and 2 on Tuesday there, the result is 2 on
    /// Tuesday; with both on Tuesday it is 7. An earlier day in the other copy is ignored.
    /// </summary>
    static void MergeDay(ref DateTime day, ref int count, DateTime otherDay, int otherCount)
    {
        if (otherDay.Date > day.Date) (day, count) = (otherDay, otherCount);
        else if (otherDay.Date == day.Date) count = Math.Max(count, otherCount);
    }
}

public sealed class SeasonPassLevelClaimsData
{
    public bool FreeTierRewardClaimed;
    public bool PremiumTier1RewardClaimed;
    public bool PremiumTier2RewardClaimed;

    /// <summary>Lengthens the list as far as the level.</summary>
    public static SeasonPassLevelClaimsData At(List<SeasonPassLevelClaimsData> claims, int level)
    {
        while (claims.Count < level) claims.Add(new());
        // Levels start at 1, so level 0 would throw here.
        return claims[level - 1];
    }

    public static void Merge(List<SeasonPassLevelClaimsData> ours, List<SeasonPassLevelClaimsData> theirs)
    {
        // Their list may be longer or shorter than ours: At adds what we lack, and levels only we
        // have stay as they are.
        foreach (var (index, claims) in theirs.Index())
            foreach (var tier in Enum.GetValues<SeasonPassTier>())
                At(ours, index + 1).Flag(tier) |= claims.Flag(tier);
    }

    /// <summary>
    /// Returns a reference to the field itself, which lets Merge set it with |=. A plain bool would
    /// only change a copy.
    /// </summary>
    public ref bool Flag(SeasonPassTier tier)
    {
        switch (tier)
        {
            case SeasonPassTier.Free: return ref FreeTierRewardClaimed;
            case SeasonPassTier.PremiumTier1: return ref PremiumTier1RewardClaimed;
            case SeasonPassTier.PremiumTier2: return ref PremiumTier2RewardClaimed;
            default: throw new ArgumentOutOfRangeException(nameof(tier));
        }
    }
}
