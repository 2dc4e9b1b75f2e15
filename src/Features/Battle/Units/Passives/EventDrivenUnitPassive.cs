namespace Brimvale.Features.Battle.Units;

/// <summary>A passive that starts listening once its unit is ready, which is at once when a card adds it later.</summary>
public abstract class EventDrivenUnitPassive : UnitPassive
{
    /// <summary>Subscribes and takes first readings; whatever an earlier call subscribed has been removed.</summary>
    protected abstract void OnUnitInitialize();

    /// <summary>Removes every handler; must be safe when nothing was subscribed.</summary>
    protected abstract void TryUnsubscribe();

    protected override void OnEnabled() => _unit.WhenInitialized(Restart);

    protected override void OnDisabled() => _unit.OnInitialize -= Restart;

    protected override void OnDestroyed() => TryUnsubscribe();

    void Restart()
    {
        TryUnsubscribe();
        OnUnitInitialize();
    }
}
