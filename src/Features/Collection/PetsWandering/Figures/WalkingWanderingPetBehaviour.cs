/*
 * Walks a pet between random points of the floors, over ladders where needed, with the rests timed
 * by the base class.
 */
namespace Brimvale.Features.PetsWandering;

public sealed class WalkingWanderingPetBehaviour : AMovingWanderingPetBehaviour
{
    /// <summary>
    /// It rests 3 to 5 seconds after every arrival, then rests again about one time in four.
    /// </summary>
    public WalkingWanderingPetBehaviour()
    {
        (_minIdleTime, _maxIdleTime) = (3, 5);
        (_probabilityToIdleAfterDestinationReached, _probabilityToIdleAfterIdle) = (1, 0.25f);
    }

    public override WanderingPetBehaviourType BehaviourType => WanderingPetBehaviourType.WalkOnFloors;

    FloorsNav2D Floors => _petsWanderingConfig.FloorsNav2D;

    protected override void Appear(int orderInLayer) => Place(Floors.RandomPointOnFloors(_random), _petsWanderingConfig.WalkingPetsScale,
        orderInLayer + _petsWanderingConfig.WalkingSortingOrder);

    /// <summary>
    /// The path starts from the present position, which tells the graph the floor the pet is on.
    /// </summary>
    protected override List<PathStep> PathToRandomPoint() => Floors.BuildPath(Transform.Position, Floors.RandomPointOnFloors(_random));
}
