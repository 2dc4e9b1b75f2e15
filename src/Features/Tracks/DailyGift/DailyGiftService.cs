/*
 * Runs the daily gift calendar, in which a new date on the device's clock unlocks one more day.
 * Loading the save and a change of date both end in TryUpdateStatuses, which stores the date,
 * unlocks the next day and raises OnDataChanged for the views. Statuses and date live in the
 * repository, and the gifts in the config. Handing out a reward is up to the caller, who marks the
 * day with SetRewardStatus.
 */
using Brimvale.Common.DailyGift;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.DailyGift;

public sealed class DailyGiftConfig : Definition
{
    /// <summary>One for each day.</summary>
    List<RewardDefinition> rewards = [];

    public int GetGiftsCount() => rewards.Count;
    /// <summary>
    /// Gives the first reward of the day's definition, or null if it yields none. An index outside
    /// the list throws.
    /// </summary>
    public IReward? GetGift(Container container, int index) => rewards[index].GetReward(container).FirstOrDefault();
}

public sealed class DailyGiftService : IDailyGiftService, IDisposable
{
    readonly DailyGiftRepository _repository;
    readonly DailyGiftConfig _config;
    readonly IDateTimeService _clock;
    readonly Container _container;
    /// <summary>
    /// Follows HasRewardToCollect at each update of the statuses, and is cleared when the calendar
    /// panel hides. It is not saved.
    /// </summary>
    bool _isDailyGiftChanged;

    public DailyGiftService(DailyGiftRepository repository, DailyGiftConfig config, IDateTimeService clock, Container container)
    {
        (_repository, _config, _clock, _container) = (repository, config, clock, container);
        repository.WhenLoaded(OnRepositoryLoaded);
        clock.OnDateChanged += TryUpdateStatuses;
    }

    /// <summary>
    /// OnInitialized comes again after a reset or an overwrite of the statuses, not just after
    /// loading.
    /// </summary>
    public event Action? OnInitialized, OnDataChanged;

    IEnumerable<int> Days => Enumerable.Range(0, GetGiftsCount());

    public bool IsLoaded() => _repository.IsLoaded();
    public int GetGiftsCount() => _config.GetGiftsCount();
    public IReward? GetGift(int day) => _config.GetGift(_container, day);
    /// <summary>
    /// Days not reached yet have no entry and get the enum's default value. The search for the next
    /// locked day counts on that being Locked.
    /// </summary>
    public DailyGiftStatus GetRewardStatus(int day) => _repository.Statuses.ElementAtOrDefault(day);
    public bool HasRewardToCollect() => GetFirstUnlockedRewardIndex() >= 0;
    /// <summary>
    /// With Claimed, Unlocked, Locked this is 1. It is -1 when no gift waits.
    /// </summary>
    public int GetFirstUnlockedRewardIndex() => Days.FirstOrDefault(day => GetRewardStatus(day) == DailyGiftStatus.Unlocked, -1);
    public int GetFirstLockedRewardIndex() => Days.FirstOrDefault(day => GetRewardStatus(day) == DailyGiftStatus.Locked, -1);
    public DateTime GetLastDate() => _repository.GetLastLoginDateTime().Date;
    /// <summary>
    /// Also true for a calendar without gifts, as All holds for an empty range.
    /// </summary>
    public bool IsUnavailable() => Days.All(day => GetRewardStatus(day) == DailyGiftStatus.Claimed);
    public bool GetIsDailyGiftChanged() => _isDailyGiftChanged;
    public void SetIsDailyGiftChanged(bool isDailyGiftChanged) => _isDailyGiftChanged = isDailyGiftChanged;
    public void Dispose() => _clock.OnDateChanged -= TryUpdateStatuses;

    public void SetRewardStatus(int day, DailyGiftStatus status)
    {
        _repository.SetRewardStatus(day, status);
        OnDataChanged?.Invoke();
    }

    public void ResetService()
    {
        // A single claimed gift keeps the calendar as it is. Otherwise it is emptied and started
        // as if just loaded.
        if (_repository.Statuses.Contains(DailyGiftStatus.Claimed)) return;
        _repository.ResetRepository();
        OnRepositoryLoaded();
    }

    public void SetLastLoginDateTimeAndDailyGiftStatuses(DateTime dateTime, IReadOnlyList<DailyGiftStatus> dailyGiftStatuses)
    {
        _repository.SetLastLoginDateTime(dateTime);
        // Locked days at the end are left out, to keep one entry for each day reached. Claimed,
        // Unlocked, Locked gives 1, so two entries are written; if all are locked, it is -1 and
        // the loop writes none.
        var reached = dailyGiftStatuses.ToList().FindLastIndex(status => status != DailyGiftStatus.Locked);
        for (var day = 0; day <= reached; day++) _repository.SetRewardStatus(day, dailyGiftStatuses[day]);
        OnRepositoryLoaded();
    }

    void OnRepositoryLoaded()
    {
        TryUpdateStatuses();
        OnInitialized?.Invoke();
    }

    // One day, however many were missed.
    void TryUpdateStatuses()
    {
        // The date can change before the save is there. OnRepositoryLoaded then makes up for the
        // skipped update.
        if (!IsLoaded()) return;
        if (_clock.IsNewDay(_repository.GetLastLoginDateTime(), EClock.Device))
        {
            _repository.SetLastLoginDateTime(_clock.Today);
            // With five gifts and two days reached, index 2 is unlocked, even if an earlier gift
            // still waits. Once all days are reached the index is -1, and only the date moves on.
            if (GetFirstLockedRewardIndex() is >= 0 and var next) _repository.SetRewardStatus(next, DailyGiftStatus.Unlocked);
        }

        _isDailyGiftChanged = HasRewardToCollect();
        OnDataChanged?.Invoke();
    }
}
