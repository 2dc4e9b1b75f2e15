using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.FSM;
using Brimvale.Core.Constants;
using Brimvale.Core.SplashScreen;
using Brimvale.Engine.Scenes;

namespace Brimvale.Launcher.GameFlow.States;

/// <summary>Takes every scene down behind the splash screen and starts the game again; this flow ends with it.</summary>
public sealed class RebootGameTransitionState(
    SceneChangeQueue queue, ISceneTransitionService transitions, SplashScreenDisplay splashScreen, SceneLoader scenes)
    : ISceneTransitionState
{
    public void OnEnter() => queue.AddLast(Reboot, "[RebootGameTransitionState] ");

    public void OnExit() { }

    async Task Reboot()
    {
        await transitions.Show(SceneTransitionType.Default);
        await scenes.UnloadAsync(ScenesNames.MAIN_MENU);
        splashScreen.SetRebootSortOrder();
        await splashScreen.ShowAsync();

        // The overlay goes with the scene that is unloaded next.
        await transitions.Hide(SceneTransitionType.Default, awaitClear: true);
        splashScreen.SetDefaultSortOrder();
        await scenes.UnloadAsync(ScenesNames.BOOTSTRAP);
        await scenes.UnloadAsync(ScenesNames.PRELOADER);
        await scenes.LoadAsync(ScenesNames.PRELOADER);
    }
}
