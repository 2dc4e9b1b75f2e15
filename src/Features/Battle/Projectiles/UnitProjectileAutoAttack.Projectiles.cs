/*
 * Builds and launches the projectiles of the auto attack. For a shot at a living target,
 * PerformAttackInstance calls ShootProjectile, then ProcessExtraTarget, which sends further
 * targets through ShootProjectile, and then ProcessDiagonalShot. Both launch paths create,
 * initialize and register a projectile, in that order, before its flight starts. Flights run as
 * routines of their own, while PerformAttack waits for _currentProjectilesCount to return to zero.
 * Stats are read at each launch, so a change between two shots affects the next one.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Projectiles;

// The projectiles of one shot.
public partial class UnitProjectileAutoAttack
{
    const float FlyDistance = 7;
    const float DiagonalDegrees = 15;
    static readonly Vector2 DoubleShotOffset = new(0, 0.1f);

    /// <summary>Where projectiles appear: forward and up from the body's feet.</summary>
    public Vector2 ProjectileSpawnerPosition = new(0.45f, 0.45f);

    /// <summary>Its projectiles bounce on as often as the unit's ChainCount.</summary>
    public bool CanRicochet = true;

    protected DamageInstance.Factory _damageInstanceFactory;
    protected ProjectilesContainer _projectilesContainer;

    public Template<AutoAttackProjectileBehaviour> ProjectilePrefab { get; set; }

    protected bool IsPenetrating => Unit.GetStat(SA.PenetratingProjectile) > 0;

    void Construct(ProjectilesContainer projectiles, DamageInstance.Factory damage)
    {
        _projectilesContainer = projectiles;
        _damageInstanceFactory = damage;
    }

    protected virtual Vector2 GetSpawnPosition() => Unit.GetPointOnBody(ProjectileSpawnerPosition);

    /// <summary>How far towards the target a projectile starts.</summary>
    protected virtual float GetProjectileSpawnOffsetToTarget(Vector2 targetPosition) => 0;

    /// <summary>How far a penetrating or diagonal projectile flies.</summary>
    protected virtual float GetProjectileFlyDistance() => FlyDistance;

    /// <summary>The status effects that a projectile puts on whom it hits.</summary>
    protected virtual List<StatusEffectPrefabWithParameters> GetStatusEffects() => [];

    protected virtual AutoAttackProjectileBehaviour CreateProjectile(Vector2 spawnPosition) =>
        _projectilesContainer.Create(ProjectilePrefab, spawnPosition);

    /// <param name="target">None for a diagonal projectile, which finds its own.</param>
    protected virtual DamageInstance CreateDamageInstance(AttackableBehaviour? target) => _damageInstanceFactory.Create(
        Unit.GetAttackable(), target!, Unit.GetAttack() * Unit.GetStat(SA.ProjectileAttackMultiplier), DamageTags.NormalDamageTag);

    protected virtual void ShootProjectile(AttackableBehaviour target)
    {
        // One roll decides for the pair. The routines are only started, so extra targets and the
        // diagonal pair follow without waiting. The two projectiles start 0.2 apart, 0.1 to either
        // side of the usual point.
        if (!World.Random.RollPercent(Unit.GetStat(SA.DoubleShotChance)))
        {
            StartRoutine(CreateProjectileAndFire(target, Vector2.Zero));
            return;
        }

        Unit.FlashCards(SA.DoubleShotChance);
        StartRoutine(CreateProjectileAndFire(target, DoubleShotOffset));
        StartRoutine(CreateProjectileAndFire(target, -DoubleShotOffset));
    }

    /// <summary>One projectile, from its launch until it is gone; the shot does not wait for it.</summary>
    protected virtual IEnumerator CreateProjectileAndFire(AttackableBehaviour target, Vector2 offsetFromUnit)
    {
        // Leaves before anything is created or registered, so the attack gets no flight to wait
        // for.
        if (target.IsDestroyed) yield break;

        var aim = target.GetUnitBodyPosition() + target.GetOffsetFromUnitBase();
        // Taken from the spawn point before the offset is added, so the offset of a double shot
        // does not turn the direction.
        var direction = (aim - GetSpawnPosition()).Normalized();
        var start = GetSpawnPosition() + direction * GetProjectileSpawnOffsetToTarget(aim) + offsetFromUnit;

        var projectile = CreateProjectile(start);
        // Initialization hands over FiringAttack, so it comes before registering and before the
        // unit is told of the projectile.
        InitializeProjectile(projectile, CreateDamageInstance(target), offsetFromUnit, isDiagonalProjectile: false);
        projectile.RegisterProjectile();
        Unit.OnProjectileCreated(projectile, CurrentSource);
        yield return projectile.StartRoutine(IsPenetrating
            ? projectile.FireAtPosition(start + offsetFromUnit + direction * GetProjectileFlyDistance(), isPenetratingProjectile: true)
            : projectile.FireAtTarget(target));
    }

    protected void ProcessExtraTarget(AttackableBehaviour firstTarget)
    {
        var count = Roll(SA.ExtraTargetChance, SA.ExtraTargetAmount) + Roll(SA.EivaSecondExtraTargetChance, SA.EivaSecondExtraTargetAmount);
        List<AttackableBehaviour> shot = [firstTarget];
        // The list starts with the main target, hence the <=: with a count of 2 the loop fires at
        // lengths 1 and 2 and stops at 3, or sooner when the search finds nobody. Each target
        // found joins the list given to the next search, and gets a double-shot roll of its own.
        while (shot.Count <= count && _attackablesContainer.GetTargetFiltered(shot, Unit.UnitType, Transform) is { } next)
        {
            ShootProjectile(next);
            shot.Add(next);
        }

        int Roll(StatAttribute chance, StatAttribute amount) =>
            World.Random.RollPercent(Unit.GetStat(chance)) ? (int)Unit.GetStat(amount) : 0;
    }

    protected virtual void ProcessDiagonalShot(AttackableBehaviour target)
    {
        if (Unit.GetStat(SA.DiagonalShot) <= 0) return;

        var aim = target.Transform.Position + target.GetOffsetFromUnitBase();
        foreach (var degrees in (ReadOnlySpan<float>)[DiagonalDegrees, -DiagonalDegrees])
        {
            // For a target straight to the right, (1, 0) turns to about (0.97, 0.26) or (0.97,
            // -0.26). With the default distance of 7 the flight ends about 6.76 across and 1.81 up
            // or down from its start.
            var direction = (aim - GetSpawnPosition()).Normalized().Rotated(degrees);
            var start = GetSpawnPosition() + direction * GetProjectileSpawnOffsetToTarget(aim);
            CreateAndFireDiagonalProjectileAtPosition(start, start + direction * GetProjectileFlyDistance());
        }
    }

    protected virtual void CreateAndFireDiagonalProjectileAtPosition(Vector2 spawnPosition, Vector2 shootPosition)
    {
        var projectile = CreateProjectile(spawnPosition);
        InitializeProjectile(projectile, CreateDamageInstance(null), Vector2.Zero, isDiagonalProjectile: true);
        projectile.RegisterProjectile();
        projectile.StartRoutine(projectile.FireAtPosition(shootPosition, IsPenetrating));
    }

    /// <summary>
    /// Turns percentages into factors: a ChainDamageIncrease of 20 becomes 1.2, a SplitShotDamage
    /// of 50 becomes 0.5. Each call spends the consumable bounces through GetChainCount, so call it
    /// once per projectile.
    /// </summary>
    protected void InitializeProjectile(AutoAttackProjectileBehaviour projectile, DamageInstance damageInstance, Vector2 offsetFromUnit,
        bool isDiagonalProjectile) =>
        projectile.InitializeProjectile(
            new AutoAttackProjectileData(damageInstance, UnitBehaviour.GetOppositeUnitType(Unit.UnitType), GetStatusEffects())
            {
                FiringAttack = this,
                OffsetFromUnit = offsetFromUnit,
                IsDiagonalProjectile = isDiagonalProjectile,
                ChainTargetsAmount = GetChainCount(),
                ChainDamageIncrease = (Unit.GetStat(SA.ChainDamageIncrease) + 100) / 100,
                SplitShotDamage = (float)Unit.GetStat(SA.SplitShotDamage) / 100,
            });

    /// <summary>The bounces of the next projectile; it uses up the consumable ones.</summary>
    protected int GetChainCount()
    {
        // Returns before the consumable stat is touched, so an attack without ricochet does not
        // spend it.
        if (!CanRicochet) return 0;

        // Read before it is cleared: with 3 consumable bounces and a ChainCount of 1, the first
        // projectile gets 4 and the next gets 1.
        var consumable = Unit.GetRoundedStat(SA.ConsumableChainCount);
        Unit.SetStat(SA.ConsumableChainCount, 0);
        return consumable + Unit.GetRoundedStat(SA.ChainCount);
    }
}
