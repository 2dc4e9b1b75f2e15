using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Raven;

/// <summary>How each of Raven's skills gives its doses.</summary>
static class RavenPoison
{
    public static void Poison(this AttackableBehaviour target, Template poison, int stacks, UnitBehaviour raven, DamageTagDefinition tag) =>
        target.StatusEffects.AddStatusEffect(
            poison, new DamageStatusEffectParameters(stacks, PoisonEffectBehaviour.GetPoisonDamage(raven), tag), raven.GetAttackable());
}
