/*
 * Flies a pet between random points of the sky area. Appear sets it in the air without a shadow,
 * and the base class asks for a path for each new flight.
 */
namespace Brimvale.Features.PetsWandering;

public sealed class FlyingWanderingPetBehaviour : AMovingWanderingPetBehaviour
{
    /// <summary>
    /// The chance to rest after a rest stays 0, so each rest of 2 to 4 seconds is followed by a
    /// flight.
    /// </summary>
    public FlyingWanderingPetBehaviour() => (_minIdleTime, _maxIdleTime, _probabilityToIdleAfterDestinationReached) = (2, 4, 0.75f);

    public override WanderingPetBehaviourType BehaviourType => WanderingPetBehaviourType.FlyAround;

    FlyNav2D Sky => _petsWanderingConfig.FlyNav2D;

    protected override void Appear(int orderInLayer)
    {
        Place(Sky.RandomPointOnFlyArea(_random), _petsWanderingConfig.FlyingPetsScale,
            orderInLayer + _petsWanderingConfig.FlyingSortingOrder);
        _wanderingPet.Character.ShowsShadow = false;
    }

    protected override List<PathStep> PathToRandomPoint() => Sky.BuildPath(Sky.RandomPointOnFlyArea(_random));
}
