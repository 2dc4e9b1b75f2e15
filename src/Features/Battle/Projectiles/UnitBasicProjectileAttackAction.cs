/*
 * Runs a skill as a chain of nested routines: find a target, play the animation up to its action
 * moment, create a projectile and wait for its flight. Each step yields the next, so the attack
 * lasts at least as long as the shot. Subclasses must supply the damage and may replace the
 * animation or the shooting steps before the launch.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Projectiles;

/// <summary>A skill that fires one projectile at the closest opponent; subclasses say what its hit is.</summary>
public abstract class UnitBasicProjectileAttackAction : UnitAttackAction
{
    public Template<ProjectileBehaviour> ProjectilePrefab;

    /// <summary>Where the projectile appears: forward and up from the body's feet.</summary>
    public Vector2 ProjectileSpawnerPosition = new(0.45f, 0.45f);

    ProjectilesContainer _projectiles;

    void Construct(ProjectilesContainer projectiles) => _projectiles = projectiles;

    protected abstract DamageInstance CreateDamageInstance(AttackableBehaviour target);

    protected override IEnumerator PerformAttack()
    {
        // The base routine runs only after the shot is over, and also when no target was found.
        yield return Shoot();
        yield return base.PerformAttack();
    }

    protected virtual UnitClip GetAttackAnimation() => Unit.Animation.AttackAnimationTransition;

    protected virtual IEnumerator Shoot()
    {
        if (GetTarget() is { } target) yield return ShootTarget(target);
    }

    protected virtual IEnumerator ShootTarget(AttackableBehaviour target)
    {
        yield return Unit.Animation.PlayUntilAction(GetAttackAnimation());
        yield return CreateProjectileAndFire(target);
    }

    protected IEnumerator CreateProjectileAndFire(AttackableBehaviour target)
    {
        // The target can be destroyed while the animation plays; then no projectile is created.
        if (target.IsDestroyed) yield break;

        var projectile = _projectiles.Create(ProjectilePrefab, Unit.GetPointOnBody(ProjectileSpawnerPosition));
        InitializeProjectile(projectile, CreateDamageInstance(target));
        yield return projectile.StartRoutine(projectile.FireAtTarget(target));
    }

    protected void InitializeProjectile(ProjectileBehaviour projectile, DamageInstance damage) =>
        projectile.InitializeProjectile(new ProjectileData(damage, UnitBehaviour.GetOppositeUnitType(Unit.UnitType)));
}
