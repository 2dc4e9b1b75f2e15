using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>An enemy's walk: one step a turn by its speed, so a far target takes several turns. Hits halt it, knockbacks push it.</summary>
public sealed class UnitMeleeMovement : MeleeAttackMovement
{
    const float DefaultKnockback = 0.5f;
    const float Tolerance = 1e-4f;

    static readonly Vector2 ReturnMargin = new(1, 0.5f);

    /// <summary>The degrees by which a unit steps around its target to strike from a free side, the smaller ones first.</summary>
    static readonly float[] Sidesteps = [0, -15, 15, -30, 30];

    /// <summary>A unit that already stands nearer than its return distance does not step back after striking.</summary>
    bool _clampReturnPosition;

    LevelBounds _levelBounds;
    Vector2 _ruleReturnPosition;
    Tween? _knockback;
    bool _isTargetReached;
    bool _tookDamage;

    UnitFooting Footing => Unit.Footing;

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
        var (goal, from) = (target.Transform.Position, Footing.RulePosition);
        var distance = (float)Unit.GetStat(SA.MeleeAttackReturnDistance);
        var staysNear = _clampReturnPosition && Vector2.Distance(from, goal) < distance;
        _ruleReturnPosition = staysNear ? from : _levelBounds.Clamp(MeleeGeometry.PointBefore(goal, from, distance), ReturnMargin);

        var point = MeleeGeometry.PointBefore(goal, Unit.Transform.Position, MathF.Max(distance, GetContactDistance(target)));
        ReturnLocalPosition = Unit.Transform.ToParentSpace(_levelBounds.Clamp(point, ReturnMargin));
    }

    public override IEnumerator MoveToTarget(AttackableBehaviour target)
    {
        var (goal, from, position) = (target.Transform.Position, Footing.RulePosition, Unit.Transform.Position);
        var way = Vector2.Distance(from, goal) - AttackDistance;
        var contact = GetContactDistance(target);

        // A target may stand behind it: a skeleton rises wherever its enemy fell.
        if (goal.X != position.X) Unit.FaceUnit(isRight: goal.X > position.X);

        // Judged by the rules' place and the attack distance, so that neither crowds nor drawings change how many turns a walk takes.
        _isTargetReached = MathF.Abs(way) <= Step + Tolerance;
        if (_isTargetReached)
        {
            var spot = FindStrikingSpot(goal, MeleeGeometry.PointBefore(goal, position, contact));
            Footing.ReservedPlace ??= position;
            return WalkTo(spot, MeleeGeometry.PointBefore(goal, from, AttackDistance));
        }

        // The picture goes the same share of its way as the rules do of theirs.
        var gap = float.Lerp(Vector2.Distance(position, goal), AttackDistance, Step / MathF.Abs(way));
        var wanted = MeleeGeometry.PointBefore(goal, position, MathF.Max(gap, contact));
        return SettleNear(wanted, Maths.MoveTowards(from, goal, Step));
    }

    public override IEnumerator MoveToReturnPosition() =>
        SettleNear(Unit.Transform.Parent?.ToWorld(ReturnLocalPosition) ?? ReturnLocalPosition, _ruleReturnPosition);

    Vector2 FindStrikingSpot(Vector2 goal, Vector2 straight) => KeepsItsLine
        ? straight
        : Footing.ChooseAmong(Sidesteps.Select(degrees => _levelBounds.Clamp(goal + (straight - goal).Rotated(degrees))));

    /// <summary>A boss walks straight on, and the small ones make way.</summary>
    bool KeepsItsLine => Unit.GetAttackable().IsBoss;

    IEnumerator SettleNear(Vector2 wanted, Vector2 rulePosition)
    {
        var place = KeepsItsLine ? wanted : Footing.FindRoom(wanted);
        Footing.ReservedPlace = place;
        Footing.ShooAllies();
        try
        {
            yield return WalkTo(place, rulePosition);
        }
        finally
        {
            Footing.ReservedPlace = null;
        }
    }

    IEnumerator WalkTo(Vector2 point, Vector2 rulePosition)
    {
        Footing.StandFor(point, rulePosition);
        yield return MoveUnit(Unit.Transform.ToParentSpace(point), MovementDuration);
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

    /// <summary>Pushes the unit towards its own side; a distance of zero means the usual half unit.</summary>
    public void DoKnockback(float distance)
    {
        var push = new Vector2((distance == 0 ? DefaultKnockback : distance) * (Unit.UnitType == UnitType.Enemy ? 1 : -1), 0);

        // The rules take it to the very edge; its picture stops while it is still whole, or a boss would be half gone.
        var point = _levelBounds.Clamp(Unit.Transform.Position + push, new Vector2(Unit.GetAttackable().BodyRadius, 0));
        Footing.StandFor(point, _levelBounds.Clamp(Footing.RulePosition + push));
        Unit.Animation.Hit();
        _knockback?.Kill();
        _knockback = Unit.Transform.MoveLocalTo(Unit.Transform.ToParentSpace(point), HitDuration / 2);
    }

    float HitDuration => Unit.Animation.GetLength(Unit.Animation.HitAnimation);
}
