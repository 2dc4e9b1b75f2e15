using Brimvale.Common.Battle;
using Brimvale.Common.Data;
using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.Loading.Preload;
using Brimvale.Engine.Scenes;
using Brimvale.Features.Loading.Preload;

namespace Brimvale.Launcher.GameFlow.States;

/// <summary>The main menu over itself, with all saved data read anew in between.</summary>
public sealed class ReloadMainMenuTransitionState(
    SceneChangeQueue queue, ISceneTransitionService transitions, SceneAssetsPreloader sceneAssets, IHeroesPreloadService heroes,
    SceneLoader scenes, World world, IDataHandler dataHandler, IBattleStatisticsContainer statistics)
    : SceneTransitionState(queue, transitions, sceneAssets, heroes, scenes, world)
{
    protected override Task BetweenScenes()
    {
        // A battle that was broken off goes on from its save, and is told of with its end, be it on another device.
        statistics.Clear();
        return dataHandler.LoadAllData(forceLoad: true);
    }
}
