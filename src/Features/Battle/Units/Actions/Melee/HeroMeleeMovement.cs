using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>A hero's dash: he reaches any target in one go and returns to where he stood.</summary>
public sealed class HeroMeleeMovement : MeleeAttackMovement
{
    public override IEnumerator MoveToTarget(AttackableBehaviour target)
    {
        var point = MeleeGeometry.PointBefore(target.Transform.Position, Unit.Transform.Position, GetContactDistance(target));
        return Dash(Unit.Transform.ToParentSpace(point));
    }

    public override IEnumerator MoveToReturnPosition()
    {
        yield return Dash(ReturnLocalPosition);
        Unit.Animation.Idle();
    }

    IEnumerator Dash(Vector2 localPosition)
    {
        Unit.Animation.Run();
        yield return Unit.Transform.MoveLocalTo(localPosition, MovementDuration);
    }
}
