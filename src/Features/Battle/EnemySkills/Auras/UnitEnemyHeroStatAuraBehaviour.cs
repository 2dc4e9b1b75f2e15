using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>An aura that weighs on the other side's first hero.</summary>
public sealed class UnitEnemyHeroStatAuraBehaviour : UnitAuraPassiveActionBehaviour
{
    protected override List<AttackableBehaviour> GetAuraTargets() =>
        [.. _attackablesContainer.GetOpposingAttackablesByType(Unit.UnitType).Where(each => each.GetStat(SA.IsHero) > 0).Take(1)];
}
