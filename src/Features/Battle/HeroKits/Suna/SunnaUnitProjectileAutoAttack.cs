using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Suna;

/// <summary>Suna's attack: every ball of fire leaves a burn.</summary>
public sealed class SunnaUnitProjectileAutoAttack : UnitProjectileAutoAttack
{
    public Template BurnStatusEffectPrefab;

    /// <summary>One stack, as strong as she is now.</summary>
    public StatusEffectPrefabWithParameters CreateBurnEffect()
    {
        Unit.FlashCards(SA.SunnaBurnDamage);
        return new(BurnStatusEffectPrefab, new DamageStatusEffectParameters(1, Unit.GetStat(SA.SunnaBurnDamage) / 100 * Unit.GetAttack()));
    }

    protected override List<StatusEffectPrefabWithParameters> GetStatusEffects() =>
        Unit.GetStat(SA.SunnaBurnDamage) > 0 ? [CreateBurnEffect()] : [];
}
