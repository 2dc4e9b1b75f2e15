namespace Brimvale.Features.SceneTransition;

/// <summary>A picture that covers the screen during a change of scene. It is made once and shown again and again.</summary>
public interface ISceneTransitionOverlay
{
    /// <summary>Inactive once the overlay has gone.</summary>
    SceneObject Object { get; }

    /// <summary>Completes when the old scene may go; false if the player has called the change off.</summary>
    Task<bool> ShowAsync();

    /// <summary>Completes when the new scene may be played; the last of the animation may still be running.</summary>
    Task HideAsync();
}
