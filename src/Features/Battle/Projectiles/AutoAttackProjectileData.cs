using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Projectiles;

/// <summary>What the projectile of an auto attack carries beside its hit.</summary>
public sealed class AutoAttackProjectileData(DamageInstance damageInstance, UnitType targetType,
    List<StatusEffectPrefabWithParameters>? statusEffects = null) : ProjectileData(damageInstance, targetType, statusEffects)
{
    public UnitProjectileAutoAttack? FiringAttack { get; init; }

    /// <summary>Added to the aim point, to keep the two of a double shot apart.</summary>
    public Vector2 OffsetFromUnit { get; init; }

    public bool IsDiagonalProjectile { get; init; }

    /// <summary>The bounces after the first hit.</summary>
    public int ChainTargetsAmount { get; set; }

    /// <summary>The factor from one bounce to the next: 1.2 for +20 %.</summary>
    public BigFloat ChainDamageIncrease { get; init; } = 1;

    /// <summary>The share of the first hit that goes on to each of the two nearest units.</summary>
    public float SplitShotDamage { get; set; }

    public int TargetsHitCount { get; set; }

    /// <summary>The damage of the current bounce, before chance and defence.</summary>
    public BigFloat OriginalDamage { get; set; } = damageInstance.Damage;

    /// <summary>The first hit as it was before it resolved; every bounce starts from it.</summary>
    public DamageInstance? PreResolutionDamageInstance { get; set; }
}
