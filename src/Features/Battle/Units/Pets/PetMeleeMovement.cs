/*
 * Moves a pet to a target and back in two coroutines; SetPet must come first, and
 * CalculateReturnPosition before MoveToTarget, since it stores wherever the pet stands at that
 * moment.
 */
using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>Takes a pet up to its target and back to its place.</summary>
public sealed class PetMeleeMovement : Component
{
    const float DefaultAttackDistance = 0.65f;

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
        // A stat of 0 or less becomes 0.65, while 1.2 stays 1.2.
        if (distance <= 0) distance = DefaultAttackDistance;
        _pet.Animation.Run();
        var point = MeleeGeometry.PointBefore(target.Transform.Position, _pet.Transform.Position, distance);
        yield return _pet.Transform.MoveTo(point, MovementDuration);
    }

    public IEnumerator MoveToReturnPosition()
    {
        if (_pet == null) yield break;

        _pet.Animation.Run();
        yield return _pet.Transform.MoveTo(_returnPosition, MovementDuration);
        // Runs only once the way back is over; MoveToTarget has no such step and leaves the run
        // animation on at arrival.
        _pet.Animation.Idle();
    }
}
