/*
 * Compares the count of opponents with a threshold when a fight starts or ends and when the living
 * change.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>On while at least so many opponents stand.</summary>
public sealed class EnemiesCountAtLeastSwitchTrigger(AttackablesContainer attackables) : SwitchTrigger
{
    /// <summary>
    /// Without the parameter it stays off; Value would give 0, which any count reaches.
    /// </summary>
    protected override bool Holds => TryGetModifier(Keys.TriggerEnemiesCountThreshold, out var least)
        && attackables.GetOpposingAttackablesByType(_unit.UnitType).Count >= (int)least.Value;

    protected override void Initialize()
    {
        Listen.FightStart(Evaluate);
        Listen.FightEnd(Evaluate);
        Listen.LivingChanged(attackables, Evaluate);
    }
}
