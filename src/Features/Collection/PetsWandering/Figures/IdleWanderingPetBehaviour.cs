/*
 * Gives a pet one place for its whole stay and plays its idle clip there. StartBehaviour marks a
 * seat as occupied for the other pets, and Leave hands it back.
 */
namespace Brimvale.Features.PetsWandering;

/// <summary>Sits on a free seat, or stands on one of the lower floors when all are taken.</summary>
public sealed class IdleWanderingPetBehaviour : AWanderingPetBehaviour
{
    const int LowerFloors = 2;

    StaticEnvironmentPoint? _occupiedEnvironmentPoint;

    public override WanderingPetBehaviourType BehaviourType => WanderingPetBehaviourType.Idle;

    public override void StartBehaviour(PetsWanderingConfig config, int orderInLayer)
    {
        if (config.StaticEnvironmentPoints.FindAll(point => !point.IsOccupied) is { Count: > 0 } free)
        {
            var seat = _occupiedEnvironmentPoint = _random.Pick(free);
            // Marked at once, so that the next pet started doesn't find the seat free.
            seat.IsOccupied = true;
            Place(seat.Transform.Position, config.StaticPetsScale, orderInLayer + config.StaticSortingOrder, seat.PetLookingDirection);
        }
        else
        {
            // The limit counts from the start of the floor list, so its order decides which floors
            // are used.
            Place(config.FloorsNav2D.RandomPointOnFloors(_random, LowerFloors), config.WalkingPetsScale,
                orderInLayer + config.WalkingSortingOrder);
        }

        _wanderingPet.Idle();
    }

    public override void Leave()
    {
        _occupiedEnvironmentPoint?.IsOccupied = false;
        // Leave can run twice, from SelfDestroy and again on destruction. Without this the second
        // call would free a seat that another pet has taken since.
        _occupiedEnvironmentPoint = null;
    }

    protected override void OnDestroyed() => Leave();
}
