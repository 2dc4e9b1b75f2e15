namespace Brimvale.Features.Battle.Projectiles;

/// <summary>An add-on, on or under an auto-attack projectile.</summary>
public abstract class ProjectileComponent : Component
{
    protected AutoAttackProjectileBehaviour Projectile { get; private set; }

    /// <summary>On a copy of a projectile, in place of <see cref="OnProjectileInitialized"/>: takes over what the original knows.</summary>
    public virtual void InitializeProjectileComponentCopy(ProjectileComponent original)
    {
    }

    protected override void OnCreated() => Projectile = GetComponentInParent<AutoAttackProjectileBehaviour>()
        ?? throw new InvalidOperationException($"{this} belongs on or under an auto-attack projectile.");

    protected override void OnEnabled() => Projectile.OnProjectileInitialized += OnProjectileInitialized;

    protected override void OnDisabled() => Projectile.OnProjectileInitialized -= OnProjectileInitialized;

    protected virtual void OnProjectileInitialized()
    {
    }
}
