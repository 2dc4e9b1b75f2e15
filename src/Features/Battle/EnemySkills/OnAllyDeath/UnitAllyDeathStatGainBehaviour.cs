using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Every ally's death leaves its unit stronger for good. Every parameter is a modifier that a death adds.</summary>
public sealed class UnitAllyDeathStatGainBehaviour : UnitAllyDeathListenerBehaviour
{
    int _deaths;

    protected override void OnAllyDeath(UnitBehaviour ally)
    {
        foreach (var step in Parameters)
        {
            if (step.Value > 0) Unit.Stats.AddModifier(step.StatAttribute, step.Value, step.Type, SourceId);
        }

        NotifyLevel(Owner, ++_deaths);
        NotifyActed(ally.GetAttackable());
    }
}
