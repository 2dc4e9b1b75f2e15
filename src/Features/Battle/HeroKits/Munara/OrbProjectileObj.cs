namespace Brimvale.Features.Battle.HeroKits.Munara;

/// <summary>An orb and the place on the ring in which it rests.</summary>
public readonly record struct OrbProjectileObj(MunaraOrbProjectile Orb, Transform OrbHolder);

/// <summary>The spell that an orb is spent on, which decides its way there.</summary>
public enum SpecialAttackType
{
    VoidBloom,
    AbyssEye,
}
