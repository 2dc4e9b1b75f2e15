using System.ComponentModel.DataAnnotations;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Time;

namespace Brimvale.Features.SeasonPass;

public sealed partial class SeasonPassData : BaseData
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

    /// <summary>When the player came to the season.</summary>
    [SavedDate(SeasonPassService.Clock)] public DateTime EnteredOn;

    /// <summary>The season counts periods of 28 days.</summary>
    public bool IsRevampSeason;

    /// <summary>The last seasons. Another device may yet tell of points or a purchase in one.</summary>
    public List<SeasonProgress> LeftProgress = [];

    /// <summary>What older saves have in place of <see cref="LeftProgress"/>. Both are only read.</summary>
    public SeasonProgress EndedSeason { set => Keep(value); }

    /// <inheritdoc cref="EndedSeason"/>
    public List<SeasonProgress> LeftSeasons { set => value.ForEach(Keep); }

    SeasonProgress Current
    {
        get => new()
        {
            Season = Season,
            XP = CurrentXP,
            PremiumTier1Unlocked = PremiumTier1Unlocked,
            PremiumTier2Unlocked = PremiumTier2Unlocked,
            EndChestClaimedCount = EndChestClaimedCount,
            ClaimsByLevel = ClaimsByLevel,
            LastDay = lastPickDate,
        };
        set
        {
            (Season, CurrentXP, EndChestClaimedCount) = (value.Season, value.XP, value.EndChestClaimedCount);
            (PremiumTier1Unlocked, PremiumTier2Unlocked) = (value.PremiumTier1Unlocked, value.PremiumTier2Unlocked);
            ClaimsByLevel = value.ClaimsByLevel;
        }
    }

    public SeasonPassLevelClaimsData ClaimsOf(int level) => SeasonPassLevelClaimsData.At(ClaimsByLevel, level);

    // The later season goes on, and the earlier is over.
    public override void MergeWith(BaseData data)
    {
        var other = (SeasonPassData)data;
        tutoPackClaimed = Math.Max(tutoPackClaimed, other.tutoPackClaimed);
        MergeDay(ref lastPickDate, ref dailyPick, other.lastPickDate, other.dailyPick);
        if (other.Season > Season) Begin(other.Season, other.EnteredOn);
        other.LeftProgress.ForEach(Keep);
        Keep(other.Current);
        if (other.Season < Season) return;
        IsRevampSeason |= other.IsRevampSeason;
        MergeDay(ref lastEndChestUnlockDate, ref endChestsDailyUnlocked, other.lastEndChestUnlockDate, other.endChestsDailyUnlocked);
    }

    /// <summary>With nothing, but for what a wrong date has brought in this season or a later one.</summary>
    public void Begin(int season, DateTime now)
    {
        if (IsRevampSeason && Season < season) LeftProgress.Leave(Current);
        else LeftProgress.Clear();      // They lie ahead of a date that has stood for a whole season, or count months.
        var next = LeftProgress.Where(left => left.Season >= season).MinBy(left => left.Season);
        if (next != null) LeftProgress.Remove(next);
        Current = next ?? new();
        (Season, EnteredOn, endChestsDailyUnlocked) = (season, now, 0);
    }

    // A copy from before the last seasons has been paid for.
    void Keep(SeasonProgress progress)
    {
        if (progress.Season == Season)
        {
            var current = Current;
            current.MergeWith(progress);
            Current = current;
        }
        else if (LeftProgress.Find(left => left.Season == progress.Season) is { } known) known.MergeWith(progress);
        else if (!progress.IsEmpty() && !LeftProgress.Exists(left => left.Season > progress.Season && left.Season < Season))
            LeftProgress.Leave(progress);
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
