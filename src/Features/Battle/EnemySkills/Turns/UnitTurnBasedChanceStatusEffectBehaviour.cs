using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>May give its own unit a status effect in each acting turn. Parameters: the chance as a fraction, the stacks.</summary>
public sealed class UnitTurnBasedChanceStatusEffectBehaviour : UnitTimedPassiveActionBehaviour
{
    const int ChanceModifierIndex = 0;
    const int DurationModifierIndex = 1;

    Template<StatusEffectBehaviour> _effect;

    public override IEnumerator OnPassiveActionCoroutine()
    {
        if (!CanUse() || !World.Random.RollFraction(Parameter(ChanceModifierIndex))) yield break;

        var stacks = SkillRules.Count(Parameter(DurationModifierIndex));
        var effects = Unit.UnitEffectsBehaviour;
        if (stacks > 0 && effects.AddStatusEffect(_effect, effects.CreateParameters(_effect, stacks), Owner) != null) NotifyActed(Owner);
    }
}
