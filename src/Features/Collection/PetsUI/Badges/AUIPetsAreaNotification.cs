/*
 * Lights one mark for a whole area of the pets' feature. On being enabled and on each change the
 * service reports, the base class sets the mark to what the subclass answers in IsDue. The service
 * has to arrive through Construct before OnEnabled, which uses it without a null check.
 */
using Brimvale.Common.Pets;

namespace Brimvale.UI.Pets;

/// <summary>A badge for a whole part of the pets' feature.</summary>
public abstract class AUIPetsAreaNotification : Component
{
    SceneObject _notification;

    protected IPetNotificationsService Notifications { get; private set; }
    protected abstract bool IsDue { get; }
    /// <summary>
    /// Worked out afresh on each read; with no providers it is false.
    /// </summary>
    protected bool IsAnyPetDue => Notifications.AllPetNotificationStatesProviders.Any(pet => pet.AnyNotificationActive);

    void Construct(IPetNotificationsService notifications) => Notifications = notifications;

    protected override void OnEnabled()
    {
        Notifications.OnAnyNotificationChanged += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => Notifications.OnAnyNotificationChanged -= Refresh;

    void Refresh() => _notification.SetActive(IsDue);
}

/// <summary>On the button that leads to the pets.</summary>
public sealed class UIPetsFeatureButton : AUIPetsAreaNotification
{
    /// <summary>
    /// Covers what the three narrower badges below test, so a condition added to one of them
    /// belongs here too.
    /// </summary>
    protected override bool IsDue =>
        Notifications.SummonAvailable || Notifications.EquipSlotAvailable || Notifications.MiningToolsAvailable || IsAnyPetDue;
}

public sealed class UIPetsHubNotification : AUIPetsAreaNotification
{
    protected override bool IsDue => Notifications.SummonAvailable || Notifications.EquipSlotAvailable;
}

public sealed class UIPetsListNotification : AUIPetsAreaNotification
{
    protected override bool IsDue => IsAnyPetDue;
}

public sealed class UIPetsMiningNotification : AUIPetsAreaNotification
{
    protected override bool IsDue => Notifications.MiningToolsAvailable;
}
