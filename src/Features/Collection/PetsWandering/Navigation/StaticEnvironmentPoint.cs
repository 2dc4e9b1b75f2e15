namespace Brimvale.Features.PetsWandering;

/// <summary>A seat for one pet.</summary>
[Element]
public sealed class StaticEnvironmentPoint : Component
{
    public PetLookingDirection PetLookingDirection { get; set; }
    public bool IsOccupied { get; set; }
}
