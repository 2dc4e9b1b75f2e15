/*
 * Decides whether a hit on him is blocked and what is seen of it. For a sword, the roll is made
 * when the enemy's swing starts and is remembered in _enemiesToParry until the hit arrives, when
 * ProcessMeleeBlock uses it up. For other hits, ProcessRangeBlock rolls on arrival and starts
 * Reflect, which sends the shot astray or back at an enemy. Both ways end the harm through Cancel
 * and hand back something for the counter-attack to wait on.
 */
using System.Collections;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Engine.Animation;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Yasuhiro;

// Blocks. A blade's is rolled when the swing begins, so that his own can be seen to meet it; a shot's when it arrives.
public sealed partial class SamuraiBlockAndCounterAttackBehaviour
{
    const float ParryDistance = 2;
    const float PauseAfterReflecting = 0.4f;
    const float ReflectedProjectileSpeedFactor = 1.3f;
    const float StrayShotDistance = 7;
    static readonly Vector2 BladePoint = new(0.8f, 0.66f);

    UnitClip _parryMeleeEnemyAttackAnimation;

    /// <summary>Starts at its "Bonus Action", as the shot is there already.</summary>
    UnitClip _reflectProjectileAnimation;

    string? _blockMeleeSound;
    string? _blockRangeSound;

    /// <summary>
    /// Holds one entry for each swing whose block has been rolled with success. The hit takes its
    /// entry out again, and Forget drops what is left when the enemy goes.
    /// </summary>
    readonly List<AttackableBehaviour> _enemiesToParry = [];
    GameConfig _config;

    void Construct(GameConfig config) => _config = config;

    bool RollBlock() => World.Random.RollChance(Unit.GetStat(SA.SamuraiChanceToBlockAttack));

    void OnEnemyPerformAttackStart(UnitAttackAction attack)
    {
        var attacker = attack.Unit.GetAttackable();
        // The roll comes last, so a chance is drawn only for a swing that he could answer with a
        // parry.
        if (!CanAnswer || !HasSword(attacker) || !RollBlock()) return;

        _enemiesToParry.Add(attacker);
        // Measured from the edge of the attacker's body: at a distance of 2.6 and a radius of 0.7
        // the gap is 1.9, and he is seen to parry. From further away the block still counts, but
        // the parry clip is left out.
        var gap = Vector2.Distance(attacker.Transform.Position, Transform.Position) - attacker.BodyRadius;
        if (gap <= ParryDistance) StartRoutine(MeetBlade(attack.Unit.Animation));
    }

    /// <summary>
    /// Delays his parry so that both clips reach their action together. If the attacker needs 0.5
    /// seconds to get there and he needs 0.2, he starts 0.3 seconds later.
    /// </summary>
    IEnumerator MeetBlade(UnitAnimationBehaviour attacker)
    {
        yield return Wait.Seconds(SecondsToAction(attacker, attacker.AttackAnimationTransition)
            - SecondsToAction(Unit.Animation, _parryMeleeEnemyAttackAnimation));
        // Asked after the wait, because a counter-attack may have begun meanwhile and this clip
        // would break into it.
        if (!IsStrikingBack) Unit.Animation.PlayUntilAction(_parryMeleeEnemyAttackAnimation);

        // Both speeds shorten the time: an event at 0.6 seconds, with a clip speed of 2 and an
        // animation speed of 1.5, comes after 0.2 seconds.
        static float SecondsToAction(UnitAnimationBehaviour animation, UnitClip clip) =>
            animation.GetAnimationEventTime(clip.Name, ClipEvents.Action) / (clip.Speed * animation.AnimationSpeed);
    }

    /// <returns>What a counter-attack has to wait for; null when the hit was not blocked.</returns>
    object? ProcessMeleeBlock(DamageInstance hit)
    {
        // The removal is the test as well, so one successful roll blocks one hit. The source is
        // not null here, as the caller takes this way only if HasSword holds for it.
        if (!_enemiesToParry.Remove(hit.Source!)) return null;

        Cancel(hit, _blockMeleeSound);
        return Wait.Seconds(Unit.Animation.GetLength(_parryMeleeEnemyAttackAnimation.Name));
    }

    /// <returns>What a counter-attack has to wait for; null when the hit was not blocked.</returns>
    object? ProcessRangeBlock(DamageInstance hit)
    {
        if (!RollBlock()) return null;

        // Read before Cancel sets it to 0, since the reflected damage is worked out from it.
        var damage = hit.Damage;
        Cancel(hit, _blockRangeSound);
        // The reflection starts whether or not a counter-attack follows; the result only lets a
        // counter-attack wait for it.
        return StartRoutine(Reflect(hit.Source, damage));
    }

    /// <summary>
    /// The hit is not dropped but goes on with no damage, marked as parried.
    /// </summary>
    void Cancel(DamageInstance hit, string? sound)
    {
        hit.Damage = 0;
        hit.IgnoreHitAnimation = true;
        hit.IsParried = true;
        _audio.PlaySfx(sound);
        Unit.FlashCards(SA.SamuraiChanceToBlockAttack);
    }

    IEnumerator Reflect(AttackableBehaviour? shooter, BigFloat damage)
    {
        // While he is striking back, his running clip is left alone and the shot returns after a
        // mere yield.
        yield return IsStrikingBack ? null : Unit.Animation.PlayUntilAction(_reflectProjectileAnimation, isBonusAction: true);
        // The shooter can die while the clip plays, and a hit may have no source at all.
        if (!AttackableBehaviour.IsAlive(shooter) || !shooter.TryGetUnitBehaviour(out var unit)) yield break;
        if (unit.GetProjectileAttack() is not { } attack) yield break;

        var shot = _projectiles.Create(attack.ProjectilePrefab, Unit.GetPointOnBody(BladePoint));
        shot.ShootSound = null;
        var share = Unit.GetStat(SA.SamuraiReflectProjectileOnParryAttackDamageMultiplier) / 100;
        Unit.FlashCards(SA.SamuraiReflectProjectileOnParryAttackDamageMultiplier);
        // Without the reflecting stat the shot is only batted away. With a stat of 50, a shot of
        // 40 returns as 20, or as half of his own attack if the shooter resists reflection.
        if (share <= 0) FireReflectedProjectileInRandomPosition(shot);
        else yield return FireReflectedProjectileInRandomEnemy(shot, share * (ResistsReflection(shooter) ? Unit.GetAttack() : damage));
        yield return Wait.Seconds(PauseAfterReflecting);
    }

    /// <summary>
    /// For such a shooter his own attack replaces the damage of the shot, so that a boss's strength
    /// is not turned on its own side.
    /// </summary>
    static bool ResistsReflection(AttackableBehaviour shooter) => shooter.GetStat(SA.BossStats.HighDamageReduction) > 0;

    // It flies as one of his kunais, which no skill absorbs or deflects, but looks and lands as the enemy's shot does.
    IEnumerator FireReflectedProjectileInRandomEnemy(ProjectileBehaviour shot, BigFloat damage)
    {
        var kunai = _projectiles.Create(_projectilePrefab, shot.Transform.Position);
        kunai.OverrideParticle(shot.ProjectileParticles, shot.ImpactParticles, null, priority: 0);
        (kunai.ShootSound, kunai.HitSound) = (null, shot.HitSound);
        // The shot has served as a model by now: its place, particles and sound must be read
        // before it is destroyed.
        shot.SelfDestroy();
        return Fire(kunai, World.Random.Pick(Enemies), damage);
    }

    void FireReflectedProjectileInRandomPosition(ProjectileBehaviour shot)
    {
        if (_config.GameSpeedUpConfig.SpeedUpSmallDelaysAndSpeed) shot.Speed *= ReflectedProjectileSpeedFactor;
        (shot.ParabolaHeight, shot.ImpactParticles) = (0, null);
        // This shot is never given damage data. Its routine runs on the shot and is not waited
        // for.
        shot.StartRoutine(shot.FireAtPositionFake(Unit.GetPointOnBody(new Vector2(StrayShotDistance, World.Random.Range(3f, 6f)))));
    }
}
