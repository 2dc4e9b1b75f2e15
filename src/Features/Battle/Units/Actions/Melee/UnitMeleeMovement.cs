using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>An enemy's walk: one step a turn by its speed, so a far target takes several turns. Hits halt it, knockbacks push it.</summary>
public sealed class UnitMeleeMovement : MeleeAttackMovement
{
    const float DefaultKnockback = 0.5f;
    const float Tolerance = 1e-4f;
    const float RowGap = 0.9f;

    static readonly Vector2 ReturnMargin = new(1, 0.5f);

    /// <summary>The degrees by which a unit steps around its target to find room, the smaller ones first.</summary>
    static readonly float[] Sidesteps = [0, 10, -10, 20, -20, 30, -30, 40, -40];

    /// <summary>A unit that already stands nearer than its return distance does not step back after striking.</summary>
    bool _clampReturnPosition;

    LevelBounds _levelBounds;
    AttackablesContainer _attackables;
    Vector2 _targetPosition;
    Vector2? _destination;
    Tween? _knockback;
    bool _isTargetReached;
    bool _tookDamage;

    void Construct(LevelBounds levelBounds, AttackablesContainer attackables)
    {
        _levelBounds = levelBounds;
        _attackables = attackables;
    }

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
        _targetPosition = target.Transform.Position;
        return WalkTo(FindRoom(MeleeGeometry.PointBefore(_targetPosition, position, gap), [gap]));
    }

    public override IEnumerator MoveToReturnPosition()
    {
        var point = Unit.Transform.Parent?.ToWorld(ReturnLocalPosition) ?? ReturnLocalPosition;
        var gap = Vector2.Distance(point, _targetPosition);

        // No row is so far back that the next attack would fall short.
        var farthest = MathF.Max(gap, GetEffectiveAttackRange());
        return WalkTo(FindRoom(point, [gap, MathF.Min(gap + RowGap, farthest), MathF.Min(gap + 2 * RowGap, farthest)]));
    }

    /// <summary>The point itself if no ally stands there, else the freest one at these distances around the target.</summary>
    Vector2 FindRoom(Vector2 point, float[] gaps)
    {
        // A giant keeps its line; the small ones make way.
        if (Crowd.IsGiant(Unit.GetAttackable().BodyRadius)) return point;

        var taken = new List<Vector2>();
        foreach (var ally in _attackables.GetAttackablesByType(Unit.UnitType))
        {
            if (ally == Unit.GetAttackable()) continue;

            Crowd.Occupy(taken, ally.GetComponent<UnitMeleeMovement>()?._destination ?? ally.Transform.Position, ally.BodyRadius);
        }

        if (Crowd.Overlap(point, taken) == 0) return point;

        var away = (point - _targetPosition).Normalized();
        var around = gaps.SelectMany(gap => Sidesteps.Select(degrees => _targetPosition + away.Rotated(degrees) * gap));

        // Pulled back onto the field, a place may have come too near or too far.
        var onField = around.Select(each => _levelBounds.Clamp(each, ReturnMargin))
            .Where(each => Vector2.Distance(each, _targetPosition) is var gap && gap >= gaps[0] - Tolerance && gap <= gaps[^1] + Tolerance);
        return Crowd.FindRoom(onField.Prepend(point), taken);
    }

    IEnumerator WalkTo(Vector2 point)
    {
        _destination = point;
        try
        {
            yield return MoveUnit(Unit.Transform.ToParentSpace(point), MovementDuration);
        }
        finally
        {
            _destination = null;
        }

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
