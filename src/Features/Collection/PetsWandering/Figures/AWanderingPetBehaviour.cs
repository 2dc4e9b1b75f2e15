using System.Numerics;

namespace Brimvale.Features.PetsWandering;

public enum WanderingPetBehaviourType { Idle, WalkOnFloors, FlyAround }

/// <summary>One way for a pet to spend its time. It does nothing until it is started.</summary>
public abstract class AWanderingPetBehaviour : Component
{
    protected WanderingPet _wanderingPet;
    protected IRandom _random;

    public abstract WanderingPetBehaviourType BehaviourType { get; }

    void Construct(IRandom random) => _random = random;

    public abstract void StartBehaviour(PetsWanderingConfig config, int orderInLayer);

    /// <summary>The pet is about to go.</summary>
    public virtual void Leave() { }

    protected override void OnCreated() => _wanderingPet = GetComponent<WanderingPet>()!;

    protected void Place(Vector2 position, float scale, int order, PetLookingDirection direction = PetLookingDirection.Random)
    {
        Transform.Position = position;
        _wanderingPet.UpdatePetScale(scale);
        _wanderingPet.UpdateLookingDirection(direction);
        _wanderingPet.IncreaseOrderInLayerBy(order);
    }
}
