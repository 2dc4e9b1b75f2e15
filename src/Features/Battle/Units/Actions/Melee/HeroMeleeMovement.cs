using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>A hero's dash: he reaches any target in one go and returns to where he stood.</summary>
public sealed class HeroMeleeMovement : MeleeAttackMovement
{
    bool _isAway;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.OnPlayRunAnimation -= OnRun;
        unit.OnPlayRunAnimation += OnRun;
    }

    /// <summary>After an attack that was cut short he stands among the enemies, and his place is still the one he left.</summary>
    public override void CalculateReturnPosition(AttackableBehaviour target)
    {
        if (!_isAway) base.CalculateReturnPosition(target);
        _isAway = true;
    }

    public override IEnumerator MoveToTarget(AttackableBehaviour target)
    {
        var point = MeleeGeometry.PointBefore(target.Transform.Position, Unit.Transform.Position, GetContactDistance(target));
        return Dash(Unit.Transform.ToParentSpace(point));
    }

    public override IEnumerator MoveToReturnPosition()
    {
        yield return Dash(ReturnLocalPosition);
        _isAway = false;
        Unit.Animation.Idle();
    }

    // A run takes him to his place in the formation, also from where he fell.
    void OnRun(float duration, bool moved) => _isAway = false;

    IEnumerator Dash(Vector2 localPosition)
    {
        Unit.Animation.Run();
        Unit.Transform.KillTweens();
        yield return Unit.Transform.MoveLocalTo(localPosition, MovementDuration);
    }
}
