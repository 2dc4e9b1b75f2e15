/*
 * Lights a piece's dot while the notifications service counts it as worth wearing. The base class
 * keeps the piece and redraws when it is set or enabled; this class adds a redraw at each equip
 * event.
 */
using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

/// <summary>The piece is better than what is worn in its slot.</summary>
public sealed class UIGearItemEquipNotification : AGearItemNotification
{
    IGearNotificationsService _gearNotificationsService;

    void Construct(IGearNotificationsService notifications) => _gearNotificationsService = notifications;

    protected override bool IsLit(IGearServiceItem item) => _gearNotificationsService.GetItemEquipNotificationState(item);

    protected override void Subscribe() => _gearNotificationsService.OnEquipNotificationsChanged += UpdateState;

    protected override void Unsubscribe() => _gearNotificationsService.OnEquipNotificationsChanged -= UpdateState;
}
