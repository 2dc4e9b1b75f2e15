namespace Brimvale.Common.Notifications;

/// <summary>For developers: reminders come in minutes in place of days, and the question about notices is due at every start.</summary>
public interface INotificationCheatService
{
    bool CheatNotifEnabled { get; set; }
}
