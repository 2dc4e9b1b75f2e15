using Brimvale.Engine.Drawing;

namespace Brimvale.Features.PetsWandering;

/// <summary>The tree house: where pets may go, how many of them, and how large they are.</summary>
public sealed class PetsWanderingConfig : Component
{
    public PictureCamera Camera;

    /// <summary>The width of the camera's picture for a height of 1.</summary>
    public float PictureAspect = 1;

    /// <summary>The pets are made under it, and it is switched off to hide them.</summary>
    public SceneObject WanderingAreaParent;

    public FloorsNav2D FloorsNav2D;
    public FlyNav2D FlyNav2D;
    public List<StaticEnvironmentPoint> StaticEnvironmentPoints = [];
    public int MaxWalkingPets = 10;
    public int MaxFlyingPets = 3;
    public int StaticSortingOrder;
    public float StaticPetsScale = 2;
    public int WalkingSortingOrder = 5000;
    public float WalkingPetsScale = 2.25f;
    public int FlyingSortingOrder = 10000;
    public float FlyingPetsScale = 3;
    public int SortingOrderFromPetToPetInLayer = 15;
}
