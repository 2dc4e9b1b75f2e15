/*
 * Plays a volley in two overlapping halves: ShootArrows sends arrows up for show, while
 * StartRainOfArrows drops others along a stretch of the field. Only the falling ones do damage,
 * through HitTargetsUpToPosition when they land. _targetsHit is shared by the arrows of one cast
 * and keeps an enemy from being struck twice. OnAttackCleanup stops the upward volley and hides
 * the arrow on the string.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Woodie;

/// <summary>By chance Woodie shoots a volley into the sky. It comes down along the field and strikes every enemy once.</summary>
public sealed class ActiveSkillRainOfArrows : CastSkillAction
{
    const float ArrowHitRadius = 0.3f;
    const float StuckSeconds = 0.5f;

    public UnitClip RainOfArrowsAnimation;
    public int ArrowCount = 5;
    public float DelayAfterShootAnimation = 0.5f;
    public float RainSpawnInterval = 0.05f;
    public string? ShootSound;
    public string? HitSound;
    public string? HitEffect;

    /// <summary>The arrow on the string, an inactive object of the template.</summary>
    public Transform? ArrowTransform;

    // The way up. This and all other places are written for a hero who faces right.
    public Vector2 ProjectileSpawnPosition;
    public Vector2 Direction = Vector2.UnitY;
    public float Distance = 15;
    public float Speed = 10;

    // The way down: the stretch before the hero on which the arrows land, their scatter, and from where each one falls.
    public float RainFromX = 2;
    public float RainToX = 10;
    public float TargetRandomRadius = 0.5f;
    public float RandomYOffset = 1;
    public Vector2 DeltaArrowSpawnPosition;
    public float FallSpeed = 10;

    Template _arrowPrefab;

    readonly List<AttackableBehaviour> _targetsHit = [];
    Routine? _volley;

    /// <summary>
    /// An offset of (3, 4) is 5 long, so at a speed of 10 the fall takes 0.5 seconds.
    /// </summary>
    float FallSeconds => DeltaArrowSpawnPosition.Length() / FallSpeed;

    /// <summary>
    /// Flips X for a hero who faces left and leaves Y alone.
    /// </summary>
    Vector2 Mirror => new(Unit.Forward(), 1);

    public override bool CanUse() => base.CanUse() && World.Random.RollPercent(Unit.GetStat(SA.RainOfArrowsChance));

    protected override IEnumerator PerformAttack()
    {
        Unit.FlashCards(SA.RainOfArrowsChance);
        yield return Wait.Seconds(PauseBeforeCast);
        // Without this, enemies struck by the last cast would be spared by this one.
        _targetsHit.Clear();
        // Not awaited, so the delay below counts from the start of the volley; the routine is kept
        // for cleanup to stop.
        _volley = StartRoutine(ShootArrows());
        yield return Wait.Seconds(DelayAfterShootAnimation);
        yield return StartRainOfArrows();
        yield return base.PerformAttack();
    }

    protected override void OnAttackCleanup()
    {
        _volley?.Stop();
        ArrowTransform?.Object.SetActive(false);
    }

    IEnumerator ShootArrows()
    {
        for (var i = 0; i < ArrowCount; i++)
        {
            _audioService.PlaySfx(ShootSound);
            yield return Bow.Draw(Unit, RainOfArrowsAnimation, ArrowTransform, isBonusAction: i > 0);

            var (from, seconds) = (Unit.GetPointOnBody(ProjectileSpawnPosition), Distance / Speed);
            // The arrow is destroyed as it reaches the top: 15 units at a speed of 10 take 1.5
            // seconds.
            World.Tweens.Call(seconds, Launch(_arrowPrefab, from, from + Direction * Mirror * Distance, seconds).Object.Destroy);
        }
    }

    IEnumerator StartRainOfArrows()
    {
        // From 2 to 10 with 5 arrows the step is 1.6, so before scatter they land at 2, 3.6, 5.2,
        // 6.8 and 8.4 ahead; RainToX itself is not reached.
        var step = (RainToX - RainFromX) / ArrowCount;
        for (var i = 0; i < ArrowCount; i++)
        {
            var scatter = World.Random.InsideUnitCircle() * TargetRandomRadius;
            var ahead = new Vector2(RainFromX + step * i, World.Random.Range(-1f, 1f) * RandomYOffset);
            StartRoutine(CreateRainProjectileAndFire(Unit.PointAhead(ahead) + scatter));
            yield return Wait.Seconds(RainSpawnInterval);
        }

        // The last arrow is already on its way, so this wait lets it land and deal its damage
        // before the attack goes on.
        yield return Wait.Seconds(FallSeconds);
    }

    IEnumerator CreateRainProjectileAndFire(Vector2 landing)
    {
        var arrow = Launch(_arrowPrefab, landing + DeltaArrowSpawnPosition * Mirror, landing, FallSeconds).Object;
        // Lasts StuckSeconds beyond the landing, the same time that the burying animation below is
        // given.
        World.Tweens.Call(FallSeconds + StuckSeconds, arrow.Destroy);
        yield return Wait.Seconds(FallSeconds);

        arrow.GetComponent<ArrowBurryToTheGroundVFX>()?.BurryArrowToTheGround(StuckSeconds);
        _audioService.PlaySfx(HitSound);
        if (HitEffect != null) World.Effects.Play(HitEffect, landing, Unit.Forward());
        HitTargetsUpToPosition(landing);
    }

    void HitTargetsUpToPosition(Vector2 landing)
    {
        // Copied to an array before the hits, as the loop adds to _targetsHit.
        foreach (var enemy in Enumerable.Reverse(Enemies).Except(_targetsHit).ToArray())
        {
            // Facing right with a landing at 5.2, an enemy at 5.4 is struck and one at 5.6 is left
            // for a later arrow. Enemies short of the landing give a negative distance and are
            // struck too, so none is missed in the gaps between arrows.
            if ((enemy.Transform.Position.X - landing.X) * Unit.Forward() >= ArrowHitRadius) continue;

            _targetsHit.Add(enemy);
            CreateSkillHit(enemy, SA.RainOfArrowsDamage).ResolveDamage();
        }
    }
}
