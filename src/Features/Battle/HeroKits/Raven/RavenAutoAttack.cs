/*
 * Makes the base projectile attack a carrier of poison: the hit is created with 0 damage, and
 * OnProjectileHit then poisons the target and, if that is a foe, the units around it. Before each
 * hit one handler draws the splash and another measures the dose, which the handler after the hit
 * uses. RavenExtraStacksProjectile calls OnProjectileHit as well, without a dose, and Poison then
 * works one out on the spot.
 */
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Raven;

/// <summary>Raven's flasks do no damage: they poison their target and those around it.</summary>
public sealed class RavenAutoAttack : UnitProjectileAutoAttack
{
    /// <summary>The radius for which the splash is drawn.</summary>
    const float DrawnSplashRadius = 1.3f;

    Template _poisonedEffect;
    string _splashProjectileParticles;
    /// <summary>
    /// Overwritten before every hit and read in the handler after it, so it holds good only for the
    /// flask that is landing.
    /// </summary>
    BigFloat _doseInFlask;

    public int PoisonStackCount => Unit.GetRoundedStat(SA.RavenPoisonStacksCount);
    public float PoisonRadius => (float)Unit.GetStat(SA.RavenPoisonRadius);

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.OnBeforeProjectileHit += ShowSplash;

        // Measured before the hit, which uses up what raises her next attacks.
        unit.OnBeforeProjectileHit += _ => _doseInFlask = PoisonEffectBehaviour.GetPoisonDamage(unit);
        unit.OnProjectileHit += flask => OnProjectileHit(flask.Target, doubleStacks: false, _doseInFlask * flask.DamageInstance.Strength);
    }

    public void OnProjectileHit(AttackableBehaviour? target, bool doubleStacks, BigFloat? dose = null)
    {
        // A count of 3 becomes 6 when doubled. Without a target or a whole stack the method ends
        // before any card flashes.
        var stacks = PoisonStackCount * (doubleStacks ? 2 : 1);
        if (target == null || stacks < 1) return;

        Unit.FlashCards(SA.RavenPoisonStacksCount);
        Unit.FlashCards(SA.RavenPoisonDamage);
        target.Poison(_poisonedEffect, stacks, Unit, DamageTags.PoisonDotDamageTag, dose);
        if (!Splashes(target)) return;

        // Neighbours get the same stacks and dose as the target, with no loss over distance.
        foreach (var neighbour in _attackablesContainer.GetUnitsAround(target, PoisonRadius))
        {
            Unit.FlashCards(SA.RavenPoisonRadius);
            neighbour.Poison(_poisonedEffect, stacks, Unit, DamageTags.PoisonDotDamageTag, dose);
        }
    }

    protected override DamageInstance CreateDamageInstance(AttackableBehaviour? target)
    {
        var hit = _damageInstanceFactory.Create(Owner, target!, 0, DamageTags.NormalDamageTag);
        hit.CanBeBlocked = false;
        return hit;
    }

    // A flask that was sent back does not splash her own side.
    bool Splashes(AttackableBehaviour target) => PoisonRadius > 0 && target.UnitType != Unit.UnitType;

    void ShowSplash(AutoAttackProjectileBehaviour flask)
    {
        // Scales the picture to the real radius: a stat of 2.6 against the drawn 1.3 gives 2.
        if (flask.Target is { } target && Splashes(target))
            target.PlayEffect(_splashProjectileParticles)?.Scaled(PoisonRadius / DrawnSplashRadius);
    }
}
