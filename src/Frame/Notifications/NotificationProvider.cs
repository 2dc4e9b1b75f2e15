using Brimvale.Common.Notifications;

namespace Brimvale.UI.Notifications;

/// <summary>The usual source of a badge. Derive, listen to your service while enabled, and say what holds now.</summary>
public class NotificationProvider : Component, INotificationProvider
{
    bool _isNotificationActive;

    public event Action? OnNotificationActiveChanged;

    public bool IsNotificationActive() => _isNotificationActive;

    public void SetNotificationActive(bool isActive)
    {
        if (_isNotificationActive == isActive) return;
        _isNotificationActive = isActive;
        OnNotificationActiveChanged?.Invoke();
    }
}
