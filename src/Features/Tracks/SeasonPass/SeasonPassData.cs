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

    /// <summary>The season counts periods of 28 days.</summary>
    public bool IsRevampSeason;

    public EndedSeasonData EndedSeason = new();

    /// <summary>Seasons from which the clock has led away.</summary>
    public List<EndedSeasonData> LeftSeasons = [];

    public SeasonPassLevelClaimsData ClaimsOf(int level) => SeasonPassLevelClaimsData.At(ClaimsByLevel, level);

    // The later season goes on, and the earlier is over.
    // Within one season, what either has earned is earned and what either has claimed is claimed.
    public override void MergeWith(BaseData data)
    {
        var other = (SeasonPassData)data;
        MergeLeftSeasons(other.LeftSeasons);
        tutoPackClaimed = Math.Max(tutoPackClaimed, other.tutoPackClaimed);
        MergeDay(ref lastPickDate, ref dailyPick, other.lastPickDate, other.dailyPick);
        EndedSeason.MergeWith(other.EndedSeason);
        if (other.Season != Season) KeepAsEnded(other.Season < Season ? other : this);
        if (other.Season > Season)
        {
            Season = other.Season;
            ClearSeason();
        }

        ResumeLeftSeason();
        if (other.Season < Season) return;
        IsRevampSeason |= other.IsRevampSeason;
        MergeDay(ref lastEndChestUnlockDate, ref endChestsDailyUnlocked, other.lastEndChestUnlockDate, other.endChestsDailyUnlocked);
        Resume(other.Copy());
    }

    public override bool GoBack(IDateTimeService time)
    {
        var season = SeasonPassService.SeasonOn(time.NowBy(SeasonPassService.Clock));
        if (!IsRevampSeason || Season <= season) return false;
        Enter(season);
        return true;
    }

    /// <summary>A season in which the player has been before goes on as it was left.</summary>
    public void Enter(int season)
    {
        if (IsRevampSeason) LeftSeasons.Leave(Copy());
        ClearSeason();
        (Season, IsRevampSeason) = (season, true);
        ResumeLeftSeason();
        if (EndedSeason.Season < season) return;
        if (EndedSeason.Season == season) Resume(EndedSeason);
        EndedSeason = new();
    }

    public void KeepAsEnded(SeasonPassData copy)
    {
        if (copy.IsRevampSeason) EndedSeason.MergeWith(copy.Copy());
    }

    EndedSeasonData Copy() => new()
    {
        Season = Season,
        XP = CurrentXP,
        PremiumTier1Unlocked = PremiumTier1Unlocked,
        PremiumTier2Unlocked = PremiumTier2Unlocked,
        EndChestClaimedCount = EndChestClaimedCount,
        ClaimsByLevel = ClaimsByLevel,
    };

    void MergeLeftSeasons(List<EndedSeasonData> others)
    {
        foreach (var theirs in others)
        {
            if (LeftSeasons.Find(own => own.Season == theirs.Season) is { } own) own.MergeWith(theirs);
            else LeftSeasons.Leave(theirs);
        }
    }

    void ResumeLeftSeason()
    {
        if (LeftSeasons.TakeBack(left => left.Season == Season) is { } found) Resume(found);
    }

    void Resume(EndedSeasonData copy)
    {
        CurrentXP = Math.Max(CurrentXP, copy.XP);
        PremiumTier1Unlocked |= copy.PremiumTier1Unlocked;
        PremiumTier2Unlocked |= copy.PremiumTier2Unlocked;
        EndChestClaimedCount = Math.Max(EndChestClaimedCount, copy.EndChestClaimedCount);
        SeasonPassLevelClaimsData.Merge(ClaimsByLevel, copy.ClaimsByLevel);
    }

    void ClearSeason()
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

    /// <summary>Lengthens the list as far as the level.</summary>
    public static SeasonPassLevelClaimsData At(List<SeasonPassLevelClaimsData> claims, int level)
    {
        while (claims.Count < level) claims.Add(new());
        return claims[level - 1];
    }

    public static void Merge(List<SeasonPassLevelClaimsData> ours, List<SeasonPassLevelClaimsData> theirs)
    {
        foreach (var (index, claims) in theirs.Index())
            foreach (var tier in Enum.GetValues<SeasonPassTier>())
                At(ours, index + 1).Flag(tier) |= claims.Flag(tier);
    }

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
