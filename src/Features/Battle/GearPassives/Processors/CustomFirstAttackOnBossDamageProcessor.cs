/*
 * Before each hit, raises the damage if it is the hero's normal hit on a marked boss not yet in
 * the set.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>The first normal hit on each boss deals more damage.</summary>
public sealed class CustomFirstAttackOnBossDamageProcessor : GearProcessor
{
    readonly HashSet<AttackableBehaviour> _attackedBosses = [];

    StatAttribute attackAttribute;

    protected override void OnUnitInitialize()
    {
        _attackedBosses.Clear();
        Listen.BeforeHit(hit =>
        {
            // Add comes last because it records the boss: a hit that fails an earlier test leaves
            // the bonus unspent.
            if (hit.IsDealtBy(_unit) && IsNormal(hit) && hit.Target.Marker(SA.IsBoss) > 0 && _attackedBosses.Add(hit.Target))
                RaiseDamage(hit, Value(attackAttribute));
        });
    }
}
