using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>May replace a fallen ally by units of its attack type. Parameters: the chance as a fraction, how many (else one).</summary>
public sealed class UnitAllyDeathSummonBehaviour : UnitAllyDeathListenerBehaviour
{
    const int ChanceParamIndex = 0;
    const int SummonCountParamIndex = 1;

    UnitDefinition? _meleeSummonDefinition;
    UnitDefinition? _rangeSummonDefinition;

    /// <summary>They rise where the ally fell instead of coming from the skill's unit.</summary>
    bool _spawnAtAllyPosition;

    protected override void OnAllyDeath(UnitBehaviour ally)
    {
        if (!World.Random.RollFraction(Parameter(ChanceParamIndex)) || ResolveDefinition(ally.UnitAttackType) is not { } definition) return;

        var count = SkillRules.Count(Parameter(SummonCountParamIndex, fallback: 1));
        var origin = (_spawnAtAllyPosition ? ally : Unit).Transform.Position;
        Unit.SummonAround(origin, definition, count, isScaled: true).ForEach(NotifyActed);
    }

    UnitDefinition? ResolveDefinition(UnitAttackType attackType) => attackType == UnitAttackType.Ranged
        ? _rangeSummonDefinition ?? _meleeSummonDefinition
        : _meleeSummonDefinition ?? _rangeSummonDefinition;
}
