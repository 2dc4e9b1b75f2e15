using Brimvale.Common.Localization;

namespace Brimvale.Features.NotificationsLocal;

/// <summary>Also a reminder's id: a new one replaces the pending one of its type.</summary>
public enum NotificationsType { Default = 0, DailyGiftIntro = 1, ReminderToPlay = 3 }

/// <param name="FireTime">By the device's local time.</param>
public sealed record NotificationData(
    StringWithTranslation Title, StringWithTranslation Message, DateTime FireTime, NotificationsType NotificationType);

/// <summary>What a platform does about reminders.</summary>
public interface IPlatformNotificationHelper
{
    void CreateNotification(NotificationData data);
    void CancelNotification(NotificationsType type);
}
