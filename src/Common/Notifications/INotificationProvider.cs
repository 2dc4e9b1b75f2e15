namespace Brimvale.Common.Notifications;

/// <summary>Says whether there is something to do behind a button. A badge follows the nearest one above it.</summary>
public interface INotificationProvider
{
    event Action? OnNotificationActiveChanged;

    bool IsNotificationActive();
}
