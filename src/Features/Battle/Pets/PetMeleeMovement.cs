using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>Takes a pet up to its target and back to its place.</summary>
public sealed class PetMeleeMovement : Component
{
    const float DefaultAttackDistance = 0.65f;

    /// <summary>What a pet keeps between its own middle and the side of a large target.</summary>
    const float OwnRadius = 0.3f;

    /// <summary>Nearer to the eye than its hero, who may be striking the same enemy.</summary>
    static readonly Vector2 InFront = new(0, -0.15f);

    /// <summary>The seconds that each way takes.</summary>
    public float MovementDuration = 0.25f;

    PetBehaviour? _pet;
    Vector2 _returnPosition;

    public void SetPet(PetBehaviour pet) => _pet = pet;

    public void CalculateReturnPosition()
    {
        if (_pet != null) _returnPosition = _pet.Transform.Position;
    }

    public IEnumerator MoveToTarget(AttackableBehaviour? target)
    {
        if (_pet == null || target == null) yield break;

        var distance = (float)_pet.GetStat(SA.MeleeAttackDistance);
        if (distance <= 0) distance = MathF.Max(DefaultAttackDistance, target.BodyRadius + OwnRadius);
        var point = MeleeGeometry.PointBefore(target.Transform.Position, _pet.Transform.Position, distance);
        yield return _pet.RunTo(point + InFront, MovementDuration);
    }

    public IEnumerator MoveToReturnPosition()
    {
        if (_pet != null) yield return _pet.RunTo(_returnPosition, MovementDuration);
    }
}
