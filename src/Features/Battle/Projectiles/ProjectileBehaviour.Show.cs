using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Projectiles;

// What is seen and heard of a projectile.
public partial class ProjectileBehaviour
{
    /// <summary>The effect at the launch.</summary>
    public string? MuzzleParticles;

    /// <summary>What is seen flying, drawn as pointing right.</summary>
    public Template? ProjectileParticles;

    /// <summary>The effect where it lands.</summary>
    public string? ImpactParticles;

    /// <summary>Degrees a second that it tumbles forwards; zero points it along its way.</summary>
    public float Spin;

    public string? ShootSound;
    public string? HitSound;

    IInstantiator _instantiator;
    Transform? _look;
    int _particleOverridePriority;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    /// <summary>Restyles it, unless something of a higher priority has; what is not given stays.</summary>
    public void OverrideParticle(Template? projectileParticles, string? impactParticles, string? muzzleParticles, int priority)
    {
        if (priority < _particleOverridePriority) return;

        _particleOverridePriority = priority;
        ProjectileParticles = projectileParticles ?? ProjectileParticles;
        ImpactParticles = impactParticles ?? ImpactParticles;
        MuzzleParticles = muzzleParticles ?? MuzzleParticles;
    }

    protected void SpawnMuzzleParticles()
    {
        if (MuzzleParticles != null)
            World.Effects.Play(MuzzleParticles, Transform.Position, FacingOf(GetTargetPosition() - Transform.Position));
    }

    /// <summary>The hit takes the impact along, so that a shot which is dodged or parried makes no splash on its target.</summary>
    protected virtual void SpawnImpactParticles(Vector2 hitPosition)
    {
        DamageInstance.ImpactEffect = ImpactParticles;
        DamageInstance.ImpactSound = HitSound;
        if (!AttackableBehaviour.IsAlive(Target)) ShowImpactAt(hitPosition);
    }

    void ShowImpactAt(Vector2 position)
    {
        if (ImpactParticles == null) return;

        if (Data is not { DamageInstance.IgnoreHitSoundEffect: true }) _audioService.PlaySfx(HitSound);
        World.Effects.Play(ImpactParticles, position, FacingOf(Direction));
    }

    void ShowLaunch()
    {
        _audioService.PlaySfx(ShootSound);
        SpawnMuzzleParticles();
    }

    protected virtual void SpawnProjectileParticles()
    {
        DespawnProjectileParticles();
        if (ProjectileParticles == null) return;

        // Mirrored rather than turned over when it flies left, so that its light stays on top.
        _look = _instantiator.Instantiate(ProjectileParticles, Object).Transform;
        _look.LocalScale *= new Vector2(FacingOf(Direction), 1);
        PointAlong(Direction);
    }

    protected void DespawnProjectileParticles()
    {
        _look?.Object.Destroy();
        _look = null;
    }

    protected void PointAlong(Vector2 motion)
    {
        if (_look == null || motion == Vector2.Zero) return;

        var facing = MathF.Sign(_look.LocalScale.X);
        _look.LocalRotation = Spin == 0 ? (motion * facing).Degrees() : _look.LocalRotation - facing * Spin * Clock.DeltaTime;
    }

    static int FacingOf(Vector2 direction) => direction.X < 0 ? -1 : 1;
}
