using Brimvale.Common.Gear;
using Brimvale.UI.Notifications;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>The badge of the gear tab: a merge comes before a better piece to wear, and that before a level.</summary>
public sealed class GearTabBarNotification : NotificationProvider
{
    UIBadge _badge;
    string _equipSprite = "", _levelUpSprite = "";
    IGearNotificationsService _notifications;

    void Construct(IGearNotificationsService notifications) => _notifications = notifications;

    protected override void OnEnabled()
    {
        _notifications.OnMergeNotificationChanged += UpdateNotification;
        _notifications.OnEquipNotificationsChanged += UpdateNotification;
        _notifications.OnLevelUpNotificationsChanged += UpdateNotification;
        UpdateNotification();
    }

    protected override void OnDisabled()
    {
        _notifications.OnMergeNotificationChanged -= UpdateNotification;
        _notifications.OnEquipNotificationsChanged -= UpdateNotification;
        _notifications.OnLevelUpNotificationsChanged -= UpdateNotification;
    }

    void UpdateNotification()
    {
        var (merge, equip) = (_notifications.GetGlobalMergeNotificationState(), _notifications.GetGlobalEquipNotificationState());
        _badge.Sprite = merge ? null : equip ? _equipSprite : _levelUpSprite;
        SetNotificationActive(merge || equip || _notifications.GetGlobalLevelUpNotificationState());
    }
}
