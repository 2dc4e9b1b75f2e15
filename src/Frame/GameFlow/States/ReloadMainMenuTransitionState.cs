using Brimvale.Common.Data;
using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.Loading.Preload;
using Brimvale.Engine.Scenes;
using Brimvale.Features.Loading.Preload;

namespace Brimvale.Launcher.GameFlow.States;

/// <summary>The main menu over itself, with all saved data read anew in between.</summary>
public sealed class ReloadMainMenuTransitionState(
    SceneChangeQueue queue, ISceneTransitionService transitions, SceneAssetsPreloader sceneAssets, IHeroesPreloadService heroes,
    SceneLoader scenes, World world, Scheduler scheduler, IDataHandler dataHandler)
    : SceneTransitionState(queue, transitions, sceneAssets, heroes, scenes, world)
{
    protected override async Task BetweenScenes()
    {
        // What the menu saved as it went is written at the end of this frame; read before that, the older copy would replace it.
        await scheduler.NextFrame();
        await dataHandler.LoadAllData(forceLoad: true);
    }
}
