/*
 * Counts the opponents when a fight starts and when the living change, and holds at exactly 1, so
 * neither 0 nor 2 will do.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>On while exactly one opponent stands.</summary>
public sealed class OnlyOneEnemySwitchTrigger(AttackablesContainer attackables) : SwitchTrigger
{
    protected override bool Holds => attackables.GetOpposingAttackablesByType(_unit.UnitType).Count == 1;

    protected override void Initialize()
    {
        Listen.FightStart(Evaluate);
        Listen.LivingChanged(attackables, Evaluate);
    }
}
