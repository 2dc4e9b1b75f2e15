using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>When a fight against a single opponent starts.</summary>
public sealed class OnWaveStartIfOnlyOneEnemyTrigger(AttackablesContainer attackables) : RuntimeTriggerBase
{
    protected override void Initialize() =>
        Listen.FightStart(() => FireIf(attackables.GetOpposingAttackablesByType(_unit.UnitType).Count == 1));
}
