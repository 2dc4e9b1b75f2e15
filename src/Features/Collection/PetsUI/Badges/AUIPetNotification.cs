/*
 * Switches a pet's marks on and off as the states behind them change. ShowPet picks the states
 * provider for one pet, OnEnabled subscribes to it and OnDisabled lets go, and each subclass
 * decides in Refresh which objects are lit. Until ShowPet has run there is no provider, so both
 * flags read false and a refresh leaves the marks dark.
 */
using Brimvale.Common.Pets;

namespace Brimvale.UI.Pets;

/// <summary>A badge for one pet.</summary>
public abstract class AUIPetNotification : Component
{
    IPetNotificationStatesProvider? _notificationStatesProvider;

    protected bool LevelUpAvailable => _notificationStatesProvider is { LevelUpAvailable: true };
    protected bool BuildAvailable => _notificationStatesProvider is { BuildAvailable: true };

    public void ShowPet(IPetServiceItem pet, IPetNotificationsService petNotificationsService)
    {
        // Has to run before the field changes, since OnDisabled works on whichever provider the
        // field holds; otherwise the former pet would go on calling Refresh.
        OnDisabled();
        _notificationStatesProvider = petNotificationsService.GetPetNotificationStatesProvider(pet);
        // An inactive badge only stores the provider, and OnEnabled subscribes to it later.
        if (IsActiveAndEnabled) OnEnabled();
    }

    protected abstract void Refresh();

    protected override void OnEnabled()
    {
        _notificationStatesProvider?.OnLevelUpAvailableChanged += Refresh;
        _notificationStatesProvider?.OnBuildAvailableChanged += Refresh;
        Refresh();
    }

    protected override void OnDisabled()
    {
        _notificationStatesProvider?.OnLevelUpAvailableChanged -= Refresh;
        _notificationStatesProvider?.OnBuildAvailableChanged -= Refresh;
    }
}

public sealed class UIPetBuildAvailableNotification : AUIPetNotification
{
    SceneObject _notification;

    protected override void Refresh() => _notification.SetActive(BuildAvailable);
}

public sealed class UIPetLevelUpAvailableNotification : AUIPetNotification
{
    SceneObject _notification;

    protected override void Refresh() => _notification.SetActive(LevelUpAvailable);
}

/// <summary>One mark at a time, and feeding comes first.</summary>
public sealed class UIPetListItemNotification : AUIPetNotification
{
    SceneObject _genericNotification;
    SceneObject _levelUpNotification;

    protected override void Refresh()
    {
        _levelUpNotification.SetActive(LevelUpAvailable);
        // With both flags true only the level-up mark shows.
        _genericNotification.SetActive(BuildAvailable && !LevelUpAvailable);
    }
}
