using System.ComponentModel.DataAnnotations;
using Brimvale.Common.SeasonPass;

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

    public DateTime lastPickDate;
    [Range(0, 1_000_000)] public int dailyPick;
    public DateTime lastEndChestUnlockDate;
    [Range(0, 1_000_000)] public int endChestsDailyUnlocked;
    [Range(0, 1_000_000)] public int tutoPackClaimed;

    /// <summary>The season counts periods of 28 days, so one that is ahead of the date only means a clock that was set back.</summary>
    public bool IsRevampSeason;

    public SeasonPassLevelClaimsData ClaimsOf(int level)
    {
        while (ClaimsByLevel.Count < level) ClaimsByLevel.Add(new());
        return ClaimsByLevel[level - 1];
    }

    // The later season wins whole. Within one season, what either has earned is earned and what either has claimed is claimed.
    public override void MergeWith(BaseData data)
    {
        var other = (SeasonPassData)data;
        tutoPackClaimed = Math.Max(tutoPackClaimed, other.tutoPackClaimed);
        MergeDay(ref lastPickDate, ref dailyPick, other.lastPickDate, other.dailyPick);
        if (other.Season < Season) return;
        if (other.Season > Season)
        {
            Season = other.Season;
            ClearSeason();
        }

        IsRevampSeason |= other.IsRevampSeason;
        CurrentXP = Math.Max(CurrentXP, other.CurrentXP);
        PremiumTier1Unlocked |= other.PremiumTier1Unlocked;
        PremiumTier2Unlocked |= other.PremiumTier2Unlocked;
        EndChestClaimedCount = Math.Max(EndChestClaimedCount, other.EndChestClaimedCount);
        MergeDay(ref lastEndChestUnlockDate, ref endChestsDailyUnlocked, other.lastEndChestUnlockDate, other.endChestsDailyUnlocked);
        foreach (var (index, theirs) in other.ClaimsByLevel.Index())
            foreach (var tier in Enum.GetValues<SeasonPassTier>())
                ClaimsOf(index + 1).Flag(tier) |= theirs.Flag(tier);
    }

    public void ClearSeason()
    {
        (CurrentXP, EndChestClaimedCount, endChestsDailyUnlocked) = (0, 0, 0);
        PremiumTier1Unlocked = PremiumTier2Unlocked = false;
        ClaimsByLevel = [];
    }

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
