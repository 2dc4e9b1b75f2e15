/*
 * Passes the kills that the unit's attackable reports to the inherited gate; the target is
 * dropped, so TriggerEffect isn't told who fell.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>Fires for each target that the unit kills.</summary>
public abstract class OnKillPassive : GatedPassive
{
    protected override void OnUnitInitialize() => Attackable.OnTargetKilled += OnKill;

    protected override void TryUnsubscribe() => Attackable.OnTargetKilled -= OnKill;

    void OnKill(AttackableBehaviour target) => TryTriggerEffect();
}
