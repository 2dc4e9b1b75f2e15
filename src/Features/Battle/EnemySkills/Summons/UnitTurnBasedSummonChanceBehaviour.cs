using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>May summon in each acting turn, unless stunned, and without limit. Parameters: the chance as a fraction, how many.</summary>
public sealed class UnitTurnBasedSummonChanceBehaviour : UnitTimedPassiveActionBehaviour
{
    const int ChanceParamIndex = 0;
    const int SummonCountParamIndex = 1;

    UnitDefinition _summonUnitDefinition;

    public override IEnumerator OnPassiveActionCoroutine()
    {
        if (!CanUse() || Unit.IsUnitStunned() || !World.Random.RollFraction(Parameter(ChanceParamIndex))) yield break;

        var count = SkillRules.Count(Parameter(SummonCountParamIndex));
        Unit.SummonAround(Transform.Position, _summonUnitDefinition, count, isScaled: true).ForEach(NotifyActed);
    }
}
