/*
 * Adds a burn to the splash damage when the shot came from Suna's own auto attack and her stat for
 * burning all is above 0.
 */
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Suna;

/// <summary>The splash of Suna's fire, which may set all whom it reaches burning.</summary>
public sealed class SunnaSplashProjectileComponent : SplashProjectileComponent
{
    protected override void DealSplashDamage(IEnumerable<AttackableBehaviour> unitsAround)
    {
        base.DealSplashDamage(unitsAround);
        if (Projectile.FiringAttack is not SunnaUnitProjectileAutoAttack attack) return;
        if (attack.Unit.GetStat(SA.SunnaBurnDamageAppliesOnAll) > 0) ApplyBurnToAll(unitsAround, attack);
    }

    static void ApplyBurnToAll(IEnumerable<AttackableBehaviour> unitsAround, SunnaUnitProjectileAutoAttack attack)
    {
        // Made once before the loop, so the cards flash once and all get a burn of the same
        // strength.
        var burn = attack.CreateBurnEffect();
        foreach (var unit in unitsAround) unit.StatusEffects.AddStatusEffect(burn, attack.Unit.GetAttackable());
    }
}
