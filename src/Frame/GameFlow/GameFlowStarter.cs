/*
 * Waits for the first gameplay scene and then hands over to the game flow, once. Initialize
 * records the first launch time before it subscribes; the handler passes over other scenes and
 * unsubscribes at the first match, so later loads don't start the flow again.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.Time;
using Brimvale.Core.Constants;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Scenes;

namespace Brimvale.Launcher.GameFlow;

/// <summary>Starts the flow when the start-up has loaded the first gameplay scene, whose panels are registered by then.</summary>
public sealed class GameFlowStarter(IGameFlowService gameFlowService, IFirstLaunchTimeProvider firstLaunchTimeProvider, SceneLoader scenes)
    : IInitializable, IDisposable
{
    public void Initialize()
    {
        firstLaunchTimeProvider.RecordFirstLaunchTimeIfNeeded();
        scenes.SceneLoaded += LaunchGameFlow;
    }

    public void Dispose() => scenes.SceneLoaded -= LaunchGameFlow;

    void LaunchGameFlow(Scene scene)
    {
        if (scene.Name is not (ScenesNames.MAIN_MENU or ScenesNames.BATTLE or ScenesNames.PANTHEON)) return;
        scenes.SceneLoaded -= LaunchGameFlow;
        // The pantheon scene ends the waiting too, but no migration is asked for.
        if (scene.Name != ScenesNames.PANTHEON) gameFlowService.GoToMigration();
    }
}
