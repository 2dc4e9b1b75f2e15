using System.ComponentModel.DataAnnotations;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Time;

namespace Brimvale.Features.SeasonPass;

public sealed class SeasonPassData : BaseData
{
    static readonly TimeSpan LastDays = TimeSpan.FromDays(2);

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

    /// <summary>
    /// Its season hasn't come to its end since the pass was bought. Bought on a wrong date, it goes where the player goes, with what it has
    /// paid.
    /// </summary>
    public bool IsPassLoose;

    /// <summary>The earliest day on which the player has come to this season.</summary>
    [SavedDate(SeasonPassService.Clock, Days = SavedDateAttribute.Any)] public DateTime EnteredOn;

    /// <summary>Only while the player is in a season to which the date was set back from a later one.</summary>
    public LeftLaterSeason? LeftLaterSeason;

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
            (Season, EnteredOn, LeftLaterSeason) = (other.Season, other.EnteredOn, other.LeftLaterSeason);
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
        var now = time.NowBy(SeasonPassService.Clock);
        var season = SeasonPassService.SeasonOn(now);
        if (!IsRevampSeason || Season == season) return false;
        if (Season < season) return BeginWhenDateIsKnown(season, time) || GoOnAfterSetBack(season, now);
        var days = Math.Max(1, (EnteredOn - now).Days);
        Enter(season, now);
        LeftLaterSeason = new() { DaysSetBack = days, LastSeen = now };
        return true;
    }

    /// <summary>A season in which the player has been before goes on as it was left.</summary>
    public void Enter(int season, DateTime now)
    {
        if (IsRevampSeason) LeftSeasons.Leave(Copy());
        ClearSeason();
        (Season, IsRevampSeason, EnteredOn, LeftLaterSeason) = (season, true, now, null);
        ResumeLeftSeason();
        if (EndedSeason.Season == season) Resume(EndedSeason);
        if (EndedSeason.Season >= season) EndedSeason = new();
        TakeLoosePass(now);
    }

    /// <summary>As seasons do: the pass has had its time.</summary>
    public void EndSeason()
    {
        IsPassLoose = false;
        KeepAsEnded(this);
    }

    public void KeepAsEnded(SeasonPassData copy)
    {
        if (!copy.IsRevampSeason) return;
        var ended = copy.Copy();
        ended.IsPassLoose = false;
        EndedSeason.MergeWith(ended);
    }

    // Until the machine had a date, the player was in no season in particular, so it has been today's.
    bool BeginWhenDateIsKnown(int season, IDateTimeService time)
    {
        if (EnteredOn == default || !time.WasWrong(EnteredOn, SeasonPassService.Clock)) return false;
        (Season, EnteredOn) = (season, time.NowBy(SeasonPassService.Clock));
        return true;
    }

    // The date has jumped on by as much as it was set back, so it was wrong in between, and the player returns to where they were. A single
    // day tells nothing.
    bool GoOnAfterSetBack(int season, DateTime now)
    {
        if (LeftLaterSeason is not { DaysSetBack: > 1 } left || (now.Date - left.LastSeen.Date).Days < left.DaysSetBack) return false;
        var known = LeftSeasons.Select(each => each.Season).Where(each => each > Season && each <= season).DefaultIfEmpty().Max();
        if (known == 0) return false;

        // Further on, the pass has had its time, unless the date is wrong now: then it must be found here again.
        IsPassLoose &= known == season;
        var owing = Copy();
        if (IsPassLoose) owing.PremiumTier1Unlocked = owing.PremiumTier2Unlocked = false;
        EndedSeason.MergeWith(owing);
        Enter(known, now);
        return true;
    }

    // In its last days a season takes none from a later one, or the pass would end with it.
    void TakeLoosePass(DateTime now)
    {
        if (PremiumTier1Unlocked) return;
        var isEnding = SeasonPassService.StartOf(Season + 1) - now < LastDays;
        if (LeftSeasons.Find(left => left is { PremiumTier1Unlocked: true, IsPassLoose: true } && !(isEnding && left.Season > Season))
            is not { } left) return;
        (PremiumTier1Unlocked, PremiumTier2Unlocked, IsPassLoose) = (true, left.PremiumTier2Unlocked, true);
        left.PremiumTier1Unlocked = left.PremiumTier2Unlocked = false;
        foreach (var (index, claims) in left.ClaimsByLevel.Index())
        {
            foreach (var tier in new[] { SeasonPassTier.PremiumTier1, SeasonPassTier.PremiumTier2 })
            {
                ClaimsOf(index + 1).Flag(tier) |= claims.Flag(tier);
                claims.Flag(tier) = false;
            }
        }
    }

    EndedSeasonData Copy() => new()
    {
        Season = Season,
        XP = CurrentXP,
        PremiumTier1Unlocked = PremiumTier1Unlocked,
        PremiumTier2Unlocked = PremiumTier2Unlocked,
        EndChestClaimedCount = EndChestClaimedCount,
        ClaimsByLevel = ClaimsByLevel,
        IsPassLoose = IsPassLoose,
        EnteredOn = EnteredOn,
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
        IsPassLoose |= copy.IsPassLoose;
        if (copy.EnteredOn < EnteredOn && copy.EnteredOn != default) EnteredOn = copy.EnteredOn;
        EndChestClaimedCount = Math.Max(EndChestClaimedCount, copy.EndChestClaimedCount);
        SeasonPassLevelClaimsData.Merge(ClaimsByLevel, copy.ClaimsByLevel);
    }

    void ClearSeason()
    {
        (CurrentXP, EndChestClaimedCount, endChestsDailyUnlocked) = (0, 0, 0);
        PremiumTier1Unlocked = PremiumTier2Unlocked = IsPassLoose = false;
        ClaimsByLevel = [];
    }

    static void MergeDay(ref DateTime day, ref int count, DateTime otherDay, int otherCount)
    {
        if (otherDay.Date > day.Date) (day, count) = (otherDay, otherCount);
        else if (otherDay.Date == day.Date) count = Math.Max(count, otherCount);
    }
}

public sealed class LeftLaterSeason
{
    [Range(0, 100_000)] public int DaysSetBack;

    /// <summary>The last day on which the game was started since.</summary>
    [SavedDate(SeasonPassService.Clock)] public DateTime LastSeen;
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
