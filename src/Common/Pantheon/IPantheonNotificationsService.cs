namespace Brimvale.Common.Pantheon;

/// <summary>Whether a troop, or a modifier of one, is new to the player.</summary>
public interface IPantheonNotificationsService
{
    event Action? OnAnyNotificationChanged;

    bool HasAnyNotification();
}
