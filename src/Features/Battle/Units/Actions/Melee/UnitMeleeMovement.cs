using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>An enemy's walk: one step a turn by its speed, so a far target takes several turns. Hits halt it, knockbacks push it.</summary>
public sealed class UnitMeleeMovement : MeleeAttackMovement
{
    const float DefaultKnockback = 0.5f;
    const float Tolerance = 1e-4f;

    static readonly Vector2 ReturnMargin = new(1, 0.5f);

    /// <summary>A unit that already stands nearer than its return distance does not step back after striking.</summary>
    bool _clampReturnPosition;

    LevelBounds _levelBounds;
    Tween? _knockback;
    bool _isTargetReached;
    bool _tookDamage;

    void Construct(LevelBounds levelBounds) => _levelBounds = levelBounds;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.GetAttackable().OnAfterTakeDamage -= OnTakeDamage;
        unit.GetAttackable().OnAfterTakeDamage += OnTakeDamage;
    }

    void OnTakeDamage(DamageInstance hit) => _tookDamage = true;

    public override bool IsMovementReachedTarget() => _isTargetReached;

    public override void CalculateReturnPosition(AttackableBehaviour target)
    {
        var position = Unit.Transform.Position;
        var distance = MathF.Max((float)Unit.GetStat(SA.MeleeAttackReturnDistance), GetContactDistance(target));
        if (_clampReturnPosition && Vector2.Distance(position, target.Transform.Position) < distance)
        {
            base.CalculateReturnPosition(target);
            return;
        }

        var point = MeleeGeometry.PointBefore(target.Transform.Position, position, distance);
        ReturnLocalPosition = Unit.Transform.ToParentSpace(_levelBounds.Clamp(point, ReturnMargin));
    }

    public override IEnumerator MoveToTarget(AttackableBehaviour target)
    {
        var position = Unit.Transform.Position;
        var distance = Vector2.Distance(position, target.Transform.Position);
        var contact = GetContactDistance(target);

        // Arrival is judged by the attack distance alone, so that the size of a drawing does not change how many turns a walk takes.
        _isTargetReached = MathF.Abs(distance - AttackDistance) <= Step + Tolerance
            || (distance >= AttackDistance && distance <= contact + Tolerance);
        var gap = _isTargetReached ? contact : MathF.Max(distance - Step, MathF.Min(contact, distance));
        var goal = MeleeGeometry.PointBefore(target.Transform.Position, position, gap);
        yield return MoveUnit(Unit.Transform.ToParentSpace(goal), MovementDuration);
        Unit.Animation.Idle();
    }

    public override IEnumerator MoveToReturnPosition()
    {
        yield return MoveUnit(ReturnLocalPosition, MovementDuration);
        Unit.Animation.Idle();
    }

    /// <summary>Walks at an even pace. The distance is fixed at the start, so a knockback on the way leaves the unit short.</summary>
    public IEnumerator MoveUnit(Vector2 targetLocalPosition, float duration)
    {
        var transform = Unit.Transform;
        var remaining = Vector2.Distance(transform.LocalPosition, targetLocalPosition);
        var speed = remaining / duration;
        _tookDamage = false;
        while (remaining > Tolerance)
        {
            if (_knockback is not { IsActive: true })
            {
                if (!Unit.Animation.IsPlaying(Unit.Animation.RunAnimation)) Unit.Animation.Run();

                var stride = speed * Clock.DeltaTime;
                transform.LocalPosition = Maths.MoveTowards(transform.LocalPosition, targetLocalPosition, stride);
                remaining -= stride;
                if (_tookDamage)
                {
                    _tookDamage = false;
                    yield return Wait.Seconds(HitDuration);
                }
            }

            yield return null;
        }
    }

    /// <summary>Pushes the unit towards the enemies' side; a distance of zero means the usual half unit.</summary>
    public void DoKnockback(float distance)
    {
        var push = new Vector2(distance == 0 ? DefaultKnockback : distance, 0);
        var point = _levelBounds.Clamp(Unit.Transform.Position + push);
        Unit.Animation.Hit();
        _knockback?.Kill();
        _knockback = Unit.Transform.MoveLocalTo(Unit.Transform.ToParentSpace(point), HitDuration / 2);
    }

    float HitDuration => Unit.Animation.GetLength(Unit.Animation.HitAnimation);
}
