/*
 * Ties the unit's own evade event to the inherited gate, so a dodge reaches TriggerEffect only
 * while the required stat is nonzero.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>Fires whenever a hit misses the unit.</summary>
public abstract class OnDodgePassive : GatedPassive
{
    protected override void OnUnitInitialize() => Attackable.OnEvade += OnEvade;

    protected override void TryUnsubscribe() => Attackable.OnEvade -= OnEvade;

    void OnEvade(DamageInstance hit) => TryTriggerEffect();
}
