/*
 * Hears the damage of the whole battle, so the handler picks out critical hits whose source is
 * this unit, and leaves the stat check and card flash to TryTriggerEffect.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>Fires after each critical hit that the unit deals.</summary>
public abstract class OnCritPassive : GatedPassive
{
    protected override void OnUnitInitialize() => _inGameEventsContainer.OnAfterDamageInstanceResolved += OnAfterDamageResolve;

    protected override void TryUnsubscribe() => _inGameEventsContainer.OnAfterDamageInstanceResolved -= OnAfterDamageResolve;

    void OnAfterDamageResolve(DamageInstance hit)
    {
        if (hit.Source == Attackable && hit.IsCrit) TryTriggerEffect();
    }
}
