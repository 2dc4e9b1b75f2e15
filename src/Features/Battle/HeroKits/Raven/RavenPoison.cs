using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Raven;

/// <summary>How each of Raven's skills gives its doses.</summary>
static class RavenPoison
{
    /// <param name="damage">Of one dose; unless told, what her attack makes of it now.</param>
    public static void Poison(this AttackableBehaviour target, Template poison, int stacks, UnitBehaviour raven, DamageTagDefinition tag,
        BigFloat? damage = null) => target.StatusEffects.AddStatusEffect(
            poison, new DamageStatusEffectParameters(stacks, damage ?? PoisonEffectBehaviour.GetPoisonDamage(raven), tag),
            raven.GetAttackable());
}
