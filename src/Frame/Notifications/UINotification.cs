using Brimvale.Common.Notifications;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Notifications;

/// <summary>Shows its picture while the nearest source, on its own object or above, is active. Without a source it does nothing.</summary>
public sealed class UINotification : Component
{
    Graphic _notificationIcon;

    INotificationProvider? _notificationProvider;

    /// <summary>Keeps the picture off whatever the source says, as during a lesson.</summary>
    public bool IsHidden
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    protected override void OnCreated()
    {
        _notificationProvider = GetComponentInParent<INotificationProvider>();
        if (_notificationProvider != null) _notificationIcon.Enabled = false;
    }

    protected override void OnEnabled()
    {
        _notificationProvider?.OnNotificationActiveChanged += Apply;
        Apply();
    }

    protected override void OnDisabled() => _notificationProvider?.OnNotificationActiveChanged -= Apply;

    void Apply()
    {
        if (_notificationProvider != null) _notificationIcon.Enabled = !IsHidden && _notificationProvider.IsNotificationActive();
    }
}
