/*
 * Shows the tree house through its own camera and turns a click on the picture into a pet.
 * DisplayPetsWandering and the two release methods work as a switch around _isDisplaying: camera
 * and wandering pets go on and off together, and a repeated call does nothing. GetPicture gives
 * the camera only while the switch is on.
 */
using System.Numerics;
using Brimvale.Common.Pets;
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.PetsWandering;

public sealed class PetsWanderingDisplayService(PetsWanderingConfig config, IPetsWanderingService wandering) : IPetsWanderingDisplayService
{
    bool _isDisplaying;

    public void DisplayPetsWandering()
    {
        if (_isDisplaying) return;
        _isDisplaying = true;
        config.Camera.Object.SetActive(true);
        wandering.ShowWanderingPets();
    }

    public void ReleaseDestroyingPets() => Release(wandering.DestroyWanderingPets);

    public void ReleaseHidingPets() => Release(wandering.HideWanderingPets);

    public PictureCamera? GetPicture() => _isDisplaying ? config.Camera : null;

    public IPetServiceItem? TryGetPetAtNormalizedPosition(Vector2 clickNormalizedPosition)
    {
        var camera = config.Camera;
        var view = new Vector2(config.PictureAspect, 1) * camera.ViewHeight;
        // A click of (0.5, 0.5) is the centre. With an aspect of 2 and a view height of 10, (0.75,
        // 0.5) lands 5 to the right of it.
        var point = camera.Centre + (clickNormalizedPosition - new Vector2(0.5f)) * view;
        return wandering.TryGetPetAtWorldPoint(camera.Transform.ToWorld(point));
    }

    void Release(Action releasePets)
    {
        if (!_isDisplaying) return;
        _isDisplaying = false;
        releasePets();
        if (!config.Camera.IsDestroyed) config.Camera.Object.SetActive(false);
    }
}
