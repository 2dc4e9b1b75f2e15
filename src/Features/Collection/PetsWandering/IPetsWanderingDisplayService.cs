using System.Numerics;
using Brimvale.Common.Pets;
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.PetsWandering;

/// <summary>Switches the tree house and its camera on and off for the panel that shows them.</summary>
public interface IPetsWanderingDisplayService
{
    void DisplayPetsWandering();
    void ReleaseDestroyingPets();
    void ReleaseHidingPets();

    /// <summary>What a <see cref="CameraView"/> is to show; null while nothing is displayed.</summary>
    PictureCamera? GetPicture();

    /// <param name="clickNormalizedPosition">From 0 to 1, counted from the picture's lower left corner.</param>
    IPetServiceItem? TryGetPetAtNormalizedPosition(Vector2 clickNormalizedPosition);
}
