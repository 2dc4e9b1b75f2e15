/*
 * Adds area damage to a projectile. On initialization the component reads share and radius from
 * the firing unit's stats, and between enabling and disabling it listens for hits. A hit looks up
 * the attackables in reach and deals each a reduced copy of the projectile's damage.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Projectiles;

/// <summary>Passes a share of each hit on to those around the target, by the shooter's SplashDamage and SplashRadius.</summary>
public class SplashProjectileComponent : ProjectileComponent
{
    const float SmallestRadius = 0.1f;

    /// <summary>The effect of the burst, drawn for a reach of one unit.</summary>
    public string? ArcaneExplosionEffect;

    AttackablesContainer _attackables;
    float _splashDamage;
    float _splashRadius;

    void Construct(AttackablesContainer attackables) => _attackables = attackables;

    /// <summary>
    /// Takes over the share, already divided by 100, and the radius; they stay in force when no
    /// firing unit supplies stats.
    /// </summary>
    public override void InitializeProjectileComponentCopy(ProjectileComponent original)
    {
        if (original is SplashProjectileComponent splash) (_splashDamage, _splashRadius) = (splash._splashDamage, splash._splashRadius);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Projectile.OnProjectileHit += OnProjectileHit;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Projectile.OnProjectileHit -= OnProjectileHit;
    }

    protected override void OnProjectileInitialized()
    {
        if (Projectile.FiringAttack?.Unit is not { } unit) return;

        _splashRadius = (float)unit.GetStat(SA.SplashRadius);
        // A stat of 40 becomes 0.4, the factor DealSplashDamage multiplies by.
        _splashDamage = (float)unit.GetStat(SA.SplashDamage) / 100;
    }

    protected virtual void DealSplashDamage(IEnumerable<AttackableBehaviour> unitsAround)
    {
        foreach (var unit in unitsAround)
        {
            // A fresh copy for each unit keeps the shares from compounding: at 0.4, a hit of 50
            // deals 20 to the first and to the second.
            var hit = Projectile.DamageInstance.CreateCopy();
            hit.Target = unit;
            hit.Damage *= _splashDamage;
            Projectile.FiringAttack?.Unit.FlashCards(SA.SplashDamage);
            hit.ResolveDamage();
        }
    }

    void OnProjectileHit(Vector2 position)
    {
        // The limit applies to the stat before halving, so 0.2 passes and gives a reach of 0.1.
        if (_splashRadius <= SmallestRadius || _splashDamage <= 0) return;

        // For shots the stat is the width of the burst.
        var reach = _splashRadius / 2;
        if (ArcaneExplosionEffect != null) World.Effects.Play(ArcaneExplosionEffect, position).Scaled(reach);
        DealSplashDamage(Projectile.Target is { } target
            ? _attackables.GetUnitsAround(target, reach)
            : _attackables.GetUnitsInsideACircle(Projectile.TargetType, position, reach));
    }
}
