/*
 * Keeps reminders in memory and shows them while the game runs. CreateNotification queues one and
 * CancelNotification removes those of a type, while a check on the clock service's second tick,
 * subscribed from Initialize to Dispose, takes out what is due.
 */
using Brimvale.Common.Notifications;
using Brimvale.Common.Time;
using Brimvale.Core.Constants;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Scenes;

namespace Brimvale.Features.NotificationsLocal;

/// <summary>Nothing runs while the game is closed. A reminder that falls due while it is open is a strip in the hub.</summary>
public sealed class DesktopNotificationHelper(IDateTimeService time, INotificationAuthorizationService authorization, SceneLoader scenes,
    ContentCatalog catalog) : IPlatformNotificationHelper, IInitializable, IDisposable
{
    readonly List<NotificationData> _pending = [];

    public void Initialize() => time.OnSecondTick += ShowWhatIsDue;

    public void Dispose() => time.OnSecondTick -= ShowWhatIsDue;

    public void CreateNotification(NotificationData data) => _pending.Add(data);

    public void CancelNotification(NotificationsType type) => _pending.RemoveAll(reminder => reminder.NotificationType == type);

    void ShowWhatIsDue()
    {
        // While the main menu is not found, due reminders stay queued and wait for it.
        if (_pending.Count == 0 || scenes.Find(ScenesNames.MAIN_MENU) is not { } hub) return;
        // One reminder at most leaves per tick, the earliest added of those due.
        if (_pending.Find(reminder => reminder.FireTime <= time.Now) is not { } due) return;
        _pending.Remove(due);
        // The reminder is already out of the queue, so with notices disabled it is dropped, not
        // postponed.
        if (authorization.AreNotificationsEnabled())
            hub.Container.Resolve<IInstantiator>().Instantiate<UIReminderStrip>(catalog.Template("reminder-strip")).Show(due);
    }
}
