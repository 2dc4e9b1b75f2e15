namespace Brimvale.Common.Features.SceneTransition.Service;

public enum SceneTransitionType { Default = 0, GuildBossRaid = 2, Pantheon = 3 }

/// <summary>The overlays that cover the screen while one gameplay scene gives way to another.</summary>
public interface ISceneTransitionService
{
    bool IsShowing { get; }
    bool IsHiding { get; }

    /// <summary>True until the last of an overlay has faded, when the new scene can already be played.</summary>
    bool IsInView { get; }

    void PreloadDefaultTransition();
    void PreloadGuildBossRaidTransition();
    void PreloadPantheonTransition();

    /// <summary>Covers the screen; false when the player has called the change off.</summary>
    Task<bool> Show(SceneTransitionType sceneTransitionType);

    /// <param name="awaitClear">Waits until the last of the overlay has faded as well.</param>
    Task Hide(SceneTransitionType sceneTransitionType, bool awaitClear = false);

    /// <summary>Keeps the overlay up after the new scene has loaded until the task is done, for five seconds at most.</summary>
    void AddPostLoadHoldGate(Task? gate);

    Task AwaitPostLoadHoldGates();
}
