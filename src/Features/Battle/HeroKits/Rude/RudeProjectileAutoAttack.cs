/*
 * Turns one shot into a fan of arrows, picks their targets and sets up the damage and flight of
 * each. ShootProjectile shares the arrows out among the nearest enemies and numbers them;
 * CreateProjectileAndFire uses that number for the arc, the trail and the damage bonus.
 * CreateProjectile applies the size stat. For piercing arrows, ProcessHeartPierceSkill adjusts the
 * hit before it lands on victims behind the first.
 */
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rude;

/// <summary>Rude's attack: every shot is a fan of arrows over the nearest enemies, each on an arc of its own.</summary>
public sealed class RudeProjectileAutoAttack : ArcherUnitProjectileAutoAttack
{
    const float LargestPlainSize = 2;

    static readonly Vector2 DoubleArrowOffset = new(0, 0.15f);
    static readonly Color PiercedColor = new(1, 0, 0, 1);

    /// <summary>The bow wave of a broad arrow, drawn for size 1.</summary>
    Template _radiusVisual;

    RudeSplitShotBehaviour _rudeSplitShotBehaviour;
    string? _heartPierceParticles;
    string? _projectileHeartPierceParticles;

    /// <summary>Shown with the first volley of an attack.</summary>
    string? _volleyEffect;

    string? _volleySound;

    IInstantiator _instantiator;
    IAudioService _audio;

    void Construct(IInstantiator instantiator, IAudioService audio)
    {
        _instantiator = instantiator;
        _audio = audio;
    }

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.OnBeforeProjectileHit += ProcessHeartPierceSkill;
    }

    protected override void PerformAttackInstance()
    {
        if (ProjectileFiredCount == 1)
        {
            Owner.PlayEffect(_volleyEffect);
            _audio.PlaySfx(_volleySound);
        }

        base.PerformAttackInstance();
    }

    /// <param name="target">Not used: a fan chooses its own targets.</param>
    protected override void ShootProjectile(AttackableBehaviour target)
    {
        var count = (float)Unit.GetStat(SA.RudeMultipleArrowCount);
        // The count may be fractional: targets are rounded down and arrows up. With 2.5 and enough
        // enemies, three arrows go to two targets, and the third returns to the first.
        var targets = GetTargetList((int)count);
        if (targets.Length == 0) return;

        Unit.FlashCards(SA.RudeMultipleArrowCount);
        Unit.FlashCards(SA.RudeMultipleArrowDamageIncrease);
        var arrows = Enumerable.Range(0, (int)MathF.Ceiling(count)).Select(i => targets[i % targets.Length]);
        // Sorted from the lowest victim up, so the lowest gets number 1 and higher ones the next
        // arcs. Sorting reads the whole sequence before the first arrow is fired.
        foreach (var (index, victim) in arrows.OrderBy(each => each.Transform.Position.Y).Index())
        {
            // Each arrow of the fan rolls for itself. A double is two arrows, 0.15 above and below
            // the usual start, with the same number and so the same arc and bonus.
            if (!World.Random.RollPercent(Unit.GetStat(SA.DoubleShotChance)))
            {
                CreateProjectileAndFire(victim, Vector2.Zero, index + 1);
                continue;
            }

            Unit.FlashCards(SA.DoubleShotChance);
            CreateProjectileAndFire(victim, DoubleArrowOffset, index + 1);
            CreateProjectileAndFire(victim, -DoubleArrowOffset, index + 1);
        }
    }

    protected override AutoAttackProjectileBehaviour CreateProjectile(Vector2 spawnPosition)
    {
        var arrow = (RudeAutoAttackProjectileBehaviour)base.CreateProjectile(spawnPosition);
        var size = (float)Unit.GetStat(SA.RudeProjectileSize);
        arrow.HitRadius *= size;
        // Up to size 2 the arrow looks the same and just hits more broadly. The wave hangs on the
        // holder, so it turns with the flight.
        if (size > LargestPlainSize)
            _instantiator.Instantiate(_radiusVisual, arrow.ProjectileParticlesHolder.Object).Transform.LocalScale = new Vector2(size);
        return arrow;
    }

    /// <summary>
    /// With the closest-enemy stat set, the list holds at most one target, and the whole fan goes
    /// to it.
    /// </summary>
    AttackableBehaviour[] GetTargetList(int multipleArrowCount) => _attackablesContainer.GetClosestAttackables(
        UnitBehaviour.GetOppositeUnitType(Unit.UnitType), null, Unit.Transform.Position,
        Unit.GetStat(SA.RudeTargetTheClosestEnemies) > 0 ? 1 : multipleArrowCount);

    void CreateProjectileAndFire(AttackableBehaviour target, Vector2 offsetFromUnit, int trajectoryNumber)
    {
        var arrow = (RudeAutoAttackProjectileBehaviour)CreateProjectile(GetSpawnPosition() + offsetFromUnit);
        // The number has to be set before the flight starts, since the arrow chooses its curve by
        // it.
        arrow.SetProjectileParticles(trajectoryNumber);

        var hit = CreateDamageInstance(target);
        // The first arrow gets no bonus. With the stat at 50, the others do 150 / 100 = 1.5 times
        // the damage.
        if (trajectoryNumber > 1) hit.Damage *= (Unit.GetStat(SA.RudeMultipleArrowDamageIncrease) + 100) / 100;
        InitializeProjectile(arrow, hit, offsetFromUnit, isDiagonalProjectile: false);
        arrow.RegisterProjectile();
        // Subscribed before the arrow is fired, so that the split shot hears of its first hit too.
        _rudeSplitShotBehaviour.SubscribeToProjectileHit(arrow);
        arrow.StartRoutine(IsPenetrating ? arrow.FireAtPositions(target) : arrow.FireAtTarget(target));
    }

    // Every victim has a hit of its own, so each one behind the first is weakened once.
    void ProcessHeartPierceSkill(AutoAttackProjectileBehaviour projectile)
    {
        // A count of 0 means the first victim, who takes the hit unchanged.
        if (projectile.HitCount < 1 || Unit.GetStat(SA.RudeHeartPierceValue) <= 0) return;

        var hit = projectile.DamageInstance;
        // With a reduction of 30, a hit of 100 becomes 70. It is not compounded: the third victim
        // also takes 70.
        hit.Damage *= 1 - Unit.GetStat(SA.RudeProjectileDamageReductionPerEnemyHit) / 100;
        (hit.DamageColor, hit.CanCrit) = (PiercedColor, false);
        projectile.ImpactParticles = _projectileHeartPierceParticles;
        projectile.Target?.PlayEffect(_heartPierceParticles);
        Unit.FlashCards(SA.RudeProjectileSize);
    }
}
