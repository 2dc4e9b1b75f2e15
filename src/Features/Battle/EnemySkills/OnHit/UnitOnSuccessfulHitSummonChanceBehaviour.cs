using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>May call help, at its unscaled strength, whenever its unit hits. Parameters: the chance as a fraction, how many.</summary>
public sealed class UnitOnSuccessfulHitSummonChanceBehaviour : UnitOnSuccessfulHitBehaviour
{
    const int ChanceParamIndex = 0;
    const int SummonCountParamIndex = 1;

    UnitDefinition _summonUnitDefinition;

    protected override void OnSuccessfulHit(DamageInstance hit)
    {
        if (!World.Random.RollFraction(Parameter(ChanceParamIndex))) return;

        var count = SkillRules.Count(Parameter(SummonCountParamIndex));
        Unit.SummonAround(Transform.Position, _summonUnitDefinition, count, isScaled: false).ForEach(NotifyActed);
    }
}
