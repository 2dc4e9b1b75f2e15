using Brimvale.Common.Cheats;
using Brimvale.Common.DailyGift;
using Brimvale.Common.Data;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.NotificationsLocal;

/// <summary>
/// At each start, and with each gift that is taken, sets a reminder of the gift that comes at midnight or, once the calendar is over, one
/// to come and play.
/// </summary>
public sealed class NotificationsLocalService : IDisposable
{
    const int DaysToGift = 1;
    const int DaysToPlay = 3;

    readonly NotificationsLocalContentEntry _giftEntry, _playEntry;
    readonly IPlatformNotificationHelper _platform;
    readonly IDailyGiftService _dailyGift;
    readonly ITutorialService _tutorial;
    readonly INotificationCheatService _cheat;
    readonly IDateTimeService _time;
    readonly IDataHandler _saves;
    bool _hadGift;

    public NotificationsLocalService(NotificationsLocalConfig config, IPlatformNotificationHelper platform, IDailyGiftService dailyGift,
        ITutorialService tutorial, INotificationCheatService cheat, IDateTimeService time, IDataHandler saves)
    {
        (_platform, _dailyGift, _tutorial, _cheat, _time, _saves) = (platform, dailyGift, tutorial, cheat, time, saves);

        // Chance of its own: the wording of a reminder must not move the game's dice.
        var random = new SeededRandom(time.Now.DayOfYear);
        _giftEntry = config.ReturnEntry(NotificationsType.DailyGiftIntro, random);
        _playEntry = config.ReturnEntry(NotificationsType.ReminderToPlay, random);
        dailyGift.OnInitialized += OnCalendarLoaded;
        dailyGift.OnDataChanged += OnGiftsChanged;
    }

    public void Dispose()
    {
        _dailyGift.OnInitialized -= OnCalendarLoaded;
        _dailyGift.OnDataChanged -= OnGiftsChanged;
    }

    public void ScheduleNotification(NotificationData data)
    {
        ClearNotifications(data.NotificationType);
        _platform.CreateNotification(data);
    }

    public void ClearNotifications(NotificationsType type) => _platform.CancelNotification(type);

    public void SetReminders()
    {
        if (_tutorial.GetIsDailyGiftCompleted() && !_dailyGift.IsUnavailable())
            SendNotificationData(_giftEntry, DaysToGift, _dailyGift.GetLastDate());
        else ClearNotifications(_giftEntry.NotificationType);
        if (_dailyGift.IsUnavailable()) SendNotificationData(_playEntry, DaysToPlay, _time.Now);
    }

    // The lessons may be loaded later than the calendar.
    void OnCalendarLoaded() => _saves.WhenAllDataLoaded(SetReminders);

    void OnGiftsChanged()
    {
        var hasTakenIt = _hadGift && !_dailyGift.HasRewardToCollect();
        _hadGift = _dailyGift.HasRewardToCollect();
        if (hasTakenIt) OnCalendarLoaded();
    }

    void SendNotificationData(NotificationsLocalContentEntry entry, int days, DateTime since)
    {
        var fireTime = _cheat.CheatNotifEnabled ? _time.Now.AddMinutes(days) : since.AddDays(days);
        ScheduleNotification(new(entry.Title, entry.Message, fireTime, entry.NotificationType));
    }
}
