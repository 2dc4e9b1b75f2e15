/*
 * Sends a separate sword object through the living enemies one after another and back to the hand.
 * PerformAttack plays the throw, then CreateAndThrowSpinningSwordAndApplyDamage hides the held
 * sword and, for each enemy, waits for TurnTowards and FlyThrough before it goes on. The flying
 * sword is kept in _sword so that OnAttackCleanup can remove it and show the held one again.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Mamon;

/// <summary>Now and then the sword goes round all enemies by itself, point first, and comes home.</summary>
public sealed class MammonSpinningSwordAttackAction : CastSkillAction
{
    const float SpinningSwordChance = 10;
    const float Overshoot = 0.375f;
    const float HitWidth = 0.2f;
    const float TurnSeconds = 0.1f;
    static readonly Vector2 AimOffset = new(0, 0.35f);

    /// <summary>Drawn as pointing right.</summary>
    Template _spinningSwordPrefab;

    /// <summary>Forward and up from the feet.</summary>
    Vector2 _spinningSwordSpawnPoint;

    string? _spinningSwordImpactFX;
    MammonHeldSword _heldSword;
    string? _spinningSwordAttackSound;
    string? _spinningSwordHitSound;

    /// <summary>Units a second.</summary>
    float _swordSpeed = 10;

    IInstantiator _swordMaker;
    SceneObject? _sword;

    void Construct(IInstantiator instantiator) => _swordMaker = instantiator;

    /// <summary>
    /// Each call rolls anew, but only once the base has agreed.
    /// </summary>
    public override bool CanUse() => base.CanUse() && World.Random.RollPercent(SpinningSwordChance);

    protected override IEnumerator PerformAttack()
    {
        Unit.FlashCards(SA.MammonSpinningSwordDamage);
        yield return Unit.Animation.PlayUntilAction(Unit.Animation.AttackAnimationTransition);
        yield return CreateAndThrowSpinningSwordAndApplyDamage();
    }

    protected override void OnAttackCleanup()
    {
        _sword?.Destroy();
        _sword = null;
        _heldSword.TakeBack();
    }

    protected override void OnDestroyed() => _sword?.Destroy();

    IEnumerator CreateAndThrowSpinningSwordAndApplyDamage()
    {
        var start = Unit.GetPointOnBody(_spinningSwordSpawnPoint);
        _sword = _swordMaker.Instantiate<SceneObject>(_spinningSwordPrefab, start, _projectilesContainer.Object);
        var sword = _sword.Transform;
        _audioService.PlaySfx(_spinningSwordAttackSound);
        _heldSword.LetGo();

        var isFirst = true;
        foreach (var enemy in GetEnemiesSortedByCircle())
        {
            // The order was fixed at the start, and an enemy may have fallen since.
            if (!AttackableBehaviour.IsAlive(enemy)) continue;

            var aim = enemy.Transform.Position + AimOffset;
            yield return TurnTowards(sword, aim, isFirst ? 0 : TurnSeconds);
            // The end lies 0.375 beyond the aim along the line of flight, so the sword passes
            // through instead of stopping on the enemy.
            yield return FlyThrough(sword, enemy, aim + (aim - sword.Position).Normalized() * Overshoot);
            isFirst = false;
        }

        yield return TurnTowards(sword, _heldSword.Position, TurnSeconds);
        yield return sword.MoveTo(_heldSword.Position, SecondsTo(sword, _heldSword.Position)).Eased(Ease.EaseInCubic);
    }

    List<AttackableBehaviour> GetEnemiesSortedByCircle()
    {
        var enemies = Enemies.ToList();
        // Sorts by the angle around the enemies' mean place, so the path goes round them instead
        // of zigzagging. With no enemies MidPoint is null and the empty list is returned.
        return enemies.MidPoint() is { } middle ? [.. enemies.OrderBy(enemy => (enemy.Transform.Position - middle).Degrees())] : enemies;
    }

    static IEnumerator TurnTowards(Transform sword, Vector2 point, float seconds)
    {
        // Takes the shorter way round: from 170 to -170 degrees the difference of -340 becomes 20,
        // so the sword turns to 190.
        var degrees = sword.LocalRotation + MathF.IEEERemainder((point - sword.Position).Degrees() - sword.LocalRotation, 360);
        if (seconds > 0) yield return sword.RotateLocalTo(degrees, seconds).Eased(Ease.EaseOutSine);
        else sword.LocalRotation = degrees;
    }

    // It hits as it passes, and at the end of the way if a long frame has carried it past.
    IEnumerator FlyThrough(Transform sword, AttackableBehaviour enemy, Vector2 end)
    {
        var flight = sword.MoveTo(end, SecondsTo(sword, end)).Eased(Ease.EaseInSine);
        while (flight.IsActive && MathF.Abs(enemy.Transform.Position.X - sword.Position.X) >= HitWidth) yield return null;
        ApplyDamageToEnemy(enemy);
        // The hit does not shorten the flight; the next turn starts from its end.
        yield return flight;
    }

    void ApplyDamageToEnemy(AttackableBehaviour target)
    {
        var hit = CreateSkillHit(target, SA.MammonSpinningSwordDamage);
        (hit.ImpactEffect, hit.ImpactSound) = (_spinningSwordImpactFX, _spinningSwordHitSound);
        hit.ResolveDamage();
    }

    /// <summary>
    /// At a speed of 10, a way of 5 units takes 0.5 seconds.
    /// </summary>
    float SecondsTo(Transform sword, Vector2 point) => Vector2.Distance(sword.Position, point) / _swordSpeed;
}
