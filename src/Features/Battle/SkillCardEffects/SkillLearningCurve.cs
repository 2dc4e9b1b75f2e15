/*
 * Raises the multi-attack chance at each wave trigger, after crediting the cards behind the stat.
 */
using Brimvale.Features.Battle.Passives;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>The multi-attack chance grows with every subwave.</summary>
public sealed class SkillLearningCurve : OnWavePassive
{
    protected override void TriggerEffect()
    {
        CreditCardsOf(SA.ExtraMultiAttackChanceOnWaveEnd);
        // Added, not set, so the gain of earlier subwaves stays.
        _unit.AddBoost(SA.MultiAttackChance, SA.ExtraMultiAttackChanceOnWaveEnd, merge: true);
    }
}
