/*
 * Lights a piece's dot while the notifications service has it in its level-up set. Many dots may
 * redraw on one event, but only the first question rebuilds the set; the others reuse it.
 */
using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

/// <summary>The piece's next level can be paid.</summary>
public sealed class UIGearLevelUpNotification : AGearItemNotification
{
    IGearNotificationsService _gearNotificationsService;

    void Construct(IGearNotificationsService notifications) => _gearNotificationsService = notifications;

    protected override bool IsLit(IGearServiceItem item) => _gearNotificationsService.GetItemLevelUpNotificationState(item);

    protected override void Subscribe() => _gearNotificationsService.OnLevelUpNotificationsChanged += UpdateState;

    protected override void Unsubscribe() => _gearNotificationsService.OnLevelUpNotificationsChanged -= UpdateState;
}
