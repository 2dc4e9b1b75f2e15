using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>The poison that a skill's parameters describe.</summary>
/// <param name="parameter">Gives the skill's parameter for a stat, or zero.</param>
sealed class PoisonDose(Func<StatAttribute, float> parameter)
{
    /// <summary>Poisons the target by a share of the poisoner's attack; false for an empty dose or one that is resisted.</summary>
    public bool Apply(Template poison, AttackableBehaviour poisoner, AttackableBehaviour target, DamageTagDefinition tag)
    {
        var stacks = SkillRules.Count(parameter(SA.GenericPoisonStackCount));
        var damage = poisoner.GetStat(SA.Attack) * MathF.Max(parameter(SA.GenericPoisonDamageRatio), 0);
        if (stacks < 1 || damage <= 0) return false;

        var parameters = new PoisonStatusEffectParameters(stacks, damage, tag)
        {
            MovementSpeedReduction = parameter(SA.GenericPoisonMovementSpeedReduction),
            CritChance = parameter(SA.GenericPoisonCritChance),
            CritDamage = parameter(SA.GenericPoisonCritDamage),
            BlindChance = parameter(SA.GenericPoisonBlindChance),
            DamageReduction = parameter(SA.GenericPoisonDamageReduction),
        };
        return target.StatusEffects.AddStatusEffect(poison, parameters, poisoner) != null;
    }
}
