/*
 * Checks that kits can extend the ranged attacks by overriding single steps. Revolver replaces the
 * shooting routine and wraps the launch of each projectile, recording what it sees before and
 * after the flight. PowerShot keeps the whole routine of a basic projectile action and changes
 * only the damage. Both are added to a hero in the arena and run by his ordinary turn.
 */
using System.Collections;
using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Battle.Tests.Projectiles;

/// <summary>The ways in which a hero's kit builds on the ranged attacks.</summary>
public sealed class KitAttackTests : IDisposable
{
    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void AKitThatFiresItsOwnBurstCountsShotsAfreshInEveryAttackAndMayFollowEachProjectile()
    {
        var hero = _arena.Hero(basedOn: "hero");
        var revolver = _arena.Add(hero, new Revolver());
        _arena.Enemy();

        _arena.Turn(hero, times: 2);

        // Two shots in each of two turns: the count returns to 1 with the second attack, while the
        // health keeps falling by 10 a shot.
        Assert.Equal([1, 2, 1, 2], revolver.Shots);
        Assert.Equal([90, 80, 70, 60], revolver.HealthAfterFlights);
    }

    [Fact]
    public void ASkillWithOneShotEndsWhenItHasLanded()
    {
        var hero = _arena.Hero(basedOn: "hero");
        _arena.Add(hero, new PowerShot(_arena.Get<DamageInstance.Factory>()));
        var (far, near) = (_arena.Enemy(at: new Vector2(3, 0)), _arena.Enemy(at: new Vector2(1, 0)));

        _arena.Turn(hero);

        // The nearer enemy is hit although it was added last, and loses 30, three times the hero's
        // attack of 10.
        Assert.Equal((100, 70), (far.Health(), near.Health()));
    }

    sealed class Revolver : UnitProjectileAutoAttack
    {
        public Revolver() => ProjectilePrefab = Arena.Template("shot-arrow").As<AutoAttackProjectileBehaviour>();

        public List<int> Shots { get; } = [];
        public List<int> HealthAfterFlights { get; } = [];

        protected override IEnumerator Shoot()
        {
            // Chosen once, so both shots of the burst go at the same target.
            Target = GetTarget();
            yield return PlayAnimationAndFireProjectileOnCallback(isBonusAction: false);
            yield return PlayAnimationAndFireProjectileOnCallback(isBonusAction: true);
        }

        protected override IEnumerator CreateProjectileAndFire(AttackableBehaviour target, Vector2 offsetFromUnit)
        {
            Shots.Add(ProjectileFiredCount);
            // Waiting for the base routine is what puts the next reading after the landing.
            // Without the yield the health would be read before the shot had flown.
            yield return base.CreateProjectileAndFire(target, offsetFromUnit);
            HealthAfterFlights.Add((int)target.GetHealth());
        }
    }

    sealed class PowerShot : UnitBasicProjectileAttackAction
    {
        readonly DamageInstance.Factory _damage;

        public PowerShot(DamageInstance.Factory damage) =>
            (_damage, ProjectilePrefab) = (damage, Arena.Template("shot-arrow").As<ProjectileBehaviour>());

        protected override DamageInstance CreateDamageInstance(AttackableBehaviour target) =>
            _damage.Create(Owner, target, Unit.GetAttack() * 3, DamageTags.SkillDamageTag);
    }
}
