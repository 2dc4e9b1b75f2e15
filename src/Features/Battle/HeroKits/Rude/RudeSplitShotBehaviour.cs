/*
 * Makes a hit from one of Rude's arrows send a second projectile at another enemy. CanUse is
 * always false, so this action is driven by events: an arrow is handed to
 * SubscribeToProjectileHit, and its damage event then picks a target, builds the hit and fires the
 * splinter. Nothing is kept between hits, so the chain depends only on the stat and on who stands
 * near.
 */
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rude;

/// <summary>From everyone whom an arrow of Rude's hurts, a splinter hops on to the nearest neighbour. It takes no time.</summary>
public sealed class RudeSplitShotBehaviour : UnitAttackAction
{
    const float Scatter = 0.6f;

    Template<ProjectileBehaviour> _projectilePrefab;

    DamageInstance.Factory _damageInstanceFactory;
    ProjectilesContainer _projectilesContainer;

    void Construct(DamageInstance.Factory damage, ProjectilesContainer projectiles)
    {
        _damageInstanceFactory = damage;
        _projectilesContainer = projectiles;
    }

    public override bool CanUse() => false;

    /// <summary>
    /// The arrow's position is read when the damage lands, not when this is called. Subscribe an
    /// arrow once, or one hit sends two splinters.
    /// </summary>
    public void SubscribeToProjectileHit(ProjectileBehaviour rudeProjectile) =>
        rudeProjectile.OnProjectileDamageApply += damaged => CreateAndShootSplitShotProjectile(damaged, rudeProjectile.Transform.Position);

    void CreateAndShootSplitShotProjectile(AttackableBehaviour damagedTarget, Vector2 rudeProjectilePosition)
    {
        var percent = Unit.GetStat(SA.RudeSplitShotDamagePercent);
        // Without the stat the search is skipped; without a target no splinter is made.
        if (percent <= 0 || GetSplitShotTarget(damagedTarget) is not { } target) return;

        var spawn = rudeProjectilePosition + new Vector2(World.Random.Range(-Scatter, Scatter), 0);
        var splinter = _projectilesContainer.Create(_projectilePrefab, spawn);
        // With an attack of 200 and a percent of 30 the splinter carries 60.
        var hit = _damageInstanceFactory.Create(Owner, target, Unit.GetAttack() * percent / 100, DamageTags.NormalDamageTag);
        splinter.InitializeProjectile(new ProjectileData(hit, target.UnitType));
        splinter.StartRoutine(splinter.FireAtTarget(target));
        Unit.FlashCards(SA.RudeSplitShotDamagePercent);
    }

    AttackableBehaviour? GetSplitShotTarget(AttackableBehaviour previousTarget) => _attackablesContainer
        .GetClosestAttackables(UnitBehaviour.GetOppositeUnitType(Unit.UnitType), previousTarget, previousTarget.Transform.Position, 1)
        .FirstOrDefault();
}
