/*
 * Stands between the service and the saved data of the pass. Setters write a field by reference
 * through Change, while Begin alters several and then saves once. The left seasons are handed out
 * as live objects, so whoever writes into them has to call Save. The daily counts are turned over
 * when they are asked for, so even a read can write to the data.
 */
using Brimvale.Common.SeasonPass;

namespace Brimvale.Features.SeasonPass;

/// <summary>Its two daily counts start again only on a later day, so that a clock that is set back brings nothing.</summary>
public sealed class SeasonPassRepository(IDataHandler handler, SeasonPassData data, ILog log)
    : DataRepository<SeasonPassData>(handler, data)
{
    public int GetSeason() => _data.Season;
    public bool IsRevampSeason() => _data.IsRevampSeason;

    public DateTime GetEnteredOn() => _data.EnteredOn;
    public IReadOnlyList<SeasonProgress> GetLeftProgress() => _data.LeftProgress;

    public void Begin(int season, DateTime now)
    {
        _data.Begin(season, now);
        _data.IsRevampSeason = true;
        Save();
    }

    public int GetXP() => _data.CurrentXP;
    public void SetXP(int xp) => Change(ref _data.CurrentXP, xp);
    public bool GetPremiumTier1Unlocked() => _data.PremiumTier1Unlocked;
    public void SetPremiumTier1Unlocked(bool unlocked) => Change(ref _data.PremiumTier1Unlocked, unlocked);
    public bool GetPremiumTier2Unlocked() => _data.PremiumTier2Unlocked;
    public void SetPremiumTier2Unlocked(bool unlocked) => Change(ref _data.PremiumTier2Unlocked, unlocked);
    public int GetTutoPackIndex() => _data.tutoPackClaimed;
    public void IncrementTutoPackIndex() => Change(ref _data.tutoPackClaimed, _data.tutoPackClaimed + 1);
    public int GetEndChestClaimedCount() => _data.EndChestClaimedCount;

    public void SetEndChestClaimedCount(int count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        Change(ref _data.EndChestClaimedCount, count);
    }

    public bool GetRewardClaimed(int level, SeasonPassTier tier)
    {
        // Reads without lengthening the list: a level past its end has had no claim yet.
        if (level >= 1) return level <= _data.ClaimsByLevel.Count && _data.ClaimsByLevel[level - 1].Flag(tier);
        log.Error($"Trying to get reward claimed for level < 1 ({level})");
        return false;
    }

    /// <summary>
    /// ClaimsOf lengthens the list first, so level 5 on a list of 2 adds three entries. A level
    /// below 1 throws.
    /// </summary>
    public void SetRewardClaimed(int level, SeasonPassTier tier, bool claimed) => Change(ref _data.ClaimsOf(level).Flag(tier), claimed);

    public int GetDailyPick(DateTime date) => CountOn(date, ref _data.lastPickDate, ref _data.dailyPick);

    /// <summary>
    /// GetDailyPick turns the day over before the new count is written: 7 from yesterday becomes 0,
    /// and then 1.
    /// </summary>
    public void IncrementDayPick(DateTime date) => Change(ref _data.dailyPick, GetDailyPick(date) + 1);

    public int GetEndChestDailyUnlockedCount(DateTime date) =>
        CountOn(date, ref _data.lastEndChestUnlockDate, ref _data.endChestsDailyUnlocked);

    public void SetEndChestDailyUnlockedCount(DateTime date, int count)
    {
        // Called for the turn of the day alone. Without it the old day would stay beside the new
        // count, and the next read would set that to 0.
        GetEndChestDailyUnlockedCount(date);
        Change(ref _data.endChestsDailyUnlocked, count);
    }

    static int CountOn(DateTime date, ref DateTime day, ref int count)
    {
        if (date.Date > day.Date) (day, count) = (date, 0);
        return count;
    }
}
