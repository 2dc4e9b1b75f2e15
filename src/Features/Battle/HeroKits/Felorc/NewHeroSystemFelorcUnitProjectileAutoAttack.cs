/*
 * Shoots one flame at each of the nearest enemies and runs every flame as a chain of crossings.
 * PerformAttackInstance picks the targets; CreateProjectileAndFire counts the chain in
 * _runningChains while FlyOutAndBack sends flames out and home by turns. PerformAttack holds the
 * attack open until that count is back at zero. Kindle makes each flame, with a damage instance of
 * its own, and the two FireFlame routines fly it.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Felorc;

/// <summary>Felorc's flames: each burns its way through a row and out of the picture, then may come back hotter and go out again.</summary>
public sealed class NewHeroSystemFelorcUnitProjectileAutoAttack : UnitProjectileAutoAttack
{
    const float FlameFlyDistance = 15;
    const float BoundsMargin = 0.75f;

    /// <summary>From the top of the ground to the top of the picture: flyers are up there.</summary>
    const float SkyHeight = 4.5f;

    /// <summary>A returning flame goes out so far before it reaches him.</summary>
    const float CatchDistance = 0.5f;

    static readonly Vector2 HomeOffset = new(0, 0.488f);

    Template<AutoAttackProjectileBehaviour> _flameBackPrefab;
    Template _burnEffectPrefab;
    string? _flameSound;
    string? _flameHitSound;

    LevelBounds _levelBounds;
    IAudioService _audio;
    /// <summary>
    /// Chains that have begun and not ended. PerformAttack waits on it, so a count that was never
    /// lowered would hang the attack.
    /// </summary>
    int _runningChains;

    void Construct(LevelBounds bounds, IAudioService audio) => (_levelBounds, _audio) = (bounds, audio);

    protected override IEnumerator PerformAttack()
    {
        yield return base.PerformAttack();

        // Between a flame and its follower nothing is in the air.
        while (_runningChains > 0) yield return null;
    }

    protected override void PerformAttackInstance()
    {
        if (!AttackableBehaviour.IsAlive(Target)) return;

        Unit.OnPerformAttackStart(this);
        AttackThisTurn = true;
        Unit.BattleDeckVFXService.Trigger(CurrentSource);
        // The loop ends at the flame amount or when the enemies run out: with three flames and two
        // enemies, i = 2 finds nobody and two flames fly.
        for (var i = 0; i < (int)Unit.GetStat(SA.FelorcFlameAmount) && GetClosetTargetAndNotTheSamePrevious(i) is { } next; i++)
        {
            if (i == 1) Unit.FlashCards(SA.FelorcFlameAmount);
            // Target is moved along with each shot, so the extra and diagonal shots below start
            // from the last enemy aimed at.
            ShootProjectile(Target = next);
        }

        ProcessExtraTarget(Target);
        ProcessDiagonalShot(Target);
        Unit.OnPerformedAttackEnd(Target);
    }

    protected override float GetProjectileFlyDistance() => FlameFlyDistance;

    /// <summary>
    /// Without burn damage the list is empty, and no burn of zero strength is made.
    /// </summary>
    protected override List<StatusEffectPrefabWithParameters> GetStatusEffects() =>
        Unit.GetStat(SA.FelorcBurnDamage) > 0 ? [CreateBurnEffect()] : [];

    protected override IEnumerator CreateProjectileAndFire(AttackableBehaviour target, Vector2 offsetFromUnit)
    {
        if (target.IsDestroyed) yield break;

        // Counted only after the check above, so a chain that never starts isn't waited for. The
        // finally lowers the count even if the flight throws.
        _runningChains++;
        try
        {
            yield return FlyOutAndBack(target, offsetFromUnit);
        }
        finally
        {
            _runningChains--;
        }
    }

    /// <summary>The enemy that is so many places down the list of the nearest.</summary>
    AttackableBehaviour? GetClosetTargetAndNotTheSamePrevious(int i) => _attackablesContainer
        .GetClosestAttackables(UnitBehaviour.GetOppositeUnitType(Unit.UnitType), null, Unit.Transform.Position, i + 1)
        .ElementAtOrDefault(i);

    /// <summary>
    /// The damage is a percentage of the hero's attack: 20 with an attack of 50 gives 10.
    /// </summary>
    StatusEffectPrefabWithParameters CreateBurnEffect() => new(_burnEffectPrefab, new DamageStatusEffectParameters(
        (int)Unit.GetStat(SA.FelorcBurnStacks), Unit.GetStat(SA.FelorcBurnDamage) / 100 * Unit.GetAttack()));

    IEnumerator FlyOutAndBack(AttackableBehaviour target, Vector2 offset)
    {
        var first = Kindle(ProjectilePrefab, GetSpawnPosition() + offset, CreateDamageInstance(target), offset);

        // At the flame's own height, from which its hits are measured: aimed at a tall boss's chest it would pass over him.
        var aim = target.GetUnitBodyPosition() + first.GetOffsetFromUnitBase();
        Unit.OnProjectileCreated(first, CurrentSource);
        Unit.FlashCards(SA.FelorcBurnStacks);
        Unit.FlashCards(SA.FelorcBurnDamage);
        yield return FireFlameForward(first, aim, offset);

        // A flame that was swallowed has no follower, and neither has that of a fallen hero.
        var flame = first;
        // Even crossings come home, odd ones go out again. With FelorcFlameBack at 3 the first
        // flame is followed by back, out, back. The stat is read again before each crossing.
        for (var crossing = 0; crossing < (int)Unit.GetStat(SA.FelorcFlameBack) && !flame.IsRedirected && !Owner.isDead; crossing++)
        {
            if (crossing % 2 == 0)
            {
                // It starts where the last flame ended, and takes a fresh damage instance, so the
                // bonus for returning doesn't build up from one crossing to the next.
                flame = Kindle(_flameBackPrefab, flame.Transform.Position, CreateDamageInstance(target), Vector2.Zero);
                yield return FireFlameBack(flame);
                continue;
            }

            // It goes out again only while someone whom the first flame hit still lives; those hit
            // by later flames don't count.
            if (!first.HitTargets.Any(AttackableBehaviour.IsAlive)) yield break;
            Unit.FlashCards(SA.FelorcFlameBack);
            flame = Kindle(ProjectilePrefab, GetSpawnPosition() + offset, CreateDamageInstance(target), offset);
            yield return FireFlameForward(flame, aim, offset);
        }
    }

    AutoAttackProjectileBehaviour Kindle(Template<AutoAttackProjectileBehaviour> template, Vector2 at, DamageInstance hit, Vector2 offset)
    {
        _audio.PlaySfx(_flameSound);
        var flame = _projectilesContainer.Create(template, at);
        flame.HitSound = _flameHitSound;
        InitializeProjectile(flame, hit, offset, isDiagonalProjectile: false);
        flame.RegisterProjectile();
        return flame;
    }

    IEnumerator FireFlameForward(AutoAttackProjectileBehaviour flame, Vector2 aim, Vector2 offset)
    {
        // The aim gives only the direction. Its length is normalised away and replaced by 15, so
        // the flame passes through a near target and flies on.
        var end = flame.Transform.Position + offset + (aim - GetSpawnPosition()).Normalized() * GetProjectileFlyDistance();
        // The flight runs as a routine of its own, so that the loop below can watch the bounds in
        // each frame and cut it short.
        var flight = flame.StartRoutine(flame.FireAtPosition(end, isPenetratingProjectile: true));
        while (!flight.IsDone && !IsOutOfBounds(flame.Transform.Position)) yield return null;
        if (flight.IsDone) yield break;

        // Only a flame cut short at the edge gets here. It hits what it touches where it is, and
        // must do so before it is destroyed.
        flame.FindTargetsToHitAndHitThem();
        flame.SelfDestroy();
    }

    IEnumerator FireFlameBack(AutoAttackProjectileBehaviour flame)
    {
        // A bonus of 50 multiplies the damage by 1.5, and a bonus of 0 leaves it as it is.
        flame.DamageInstance.Damage *= (Unit.GetStat(SA.FelorcFlameBackBonusDamage) + 100) / 100;
        Unit.FlashCards(SA.FelorcFlameBackBonusDamage);
        // Measured from home towards the flame, so the end lies on the side from which the flame
        // comes.
        var home = Maths.MoveTowards(Unit.Body.Position + HomeOffset, flame.Transform.Position, CatchDistance);
        yield return flame.StartRoutine(flame.FireAtPosition(home, isPenetratingProjectile: true));
    }

    bool IsOutOfBounds(Vector2 point)
    {
        var (x, y) = (_levelBounds.LevelBoundsX, _levelBounds.LevelBoundsY);
        // Only the upper edge is raised by the sky: bounds from -2 to 2 in height let a flame live
        // from -2.75 up to 7.25.
        return point.X < x.Min - BoundsMargin || point.X > x.Max + BoundsMargin
            || point.Y < y.Min - BoundsMargin || point.Y > y.Max + SkyHeight + BoundsMargin;
    }
}
