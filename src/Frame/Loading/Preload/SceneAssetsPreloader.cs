using Brimvale.Common.Loading.Preload;

namespace Brimvale.Features.Loading.Preload;

/// <summary>Loads ahead a scene's fixed profile and then what the state of the game adds.</summary>
public sealed class SceneAssetsPreloader(
    IScenePreloadService preloadService, IPreloadContextResolver contextResolver, LoadingUtilities loading)
{
    public async Task PreloadSceneAssets(string sceneToLoad, string? sceneToUnload)
    {
        await preloadService.PreloadAsync(contextResolver.Resolve(sceneToLoad), sceneToLoad);
        var dynamicAssets = loading.ResolveBootstrap<ISceneDynamicPreloadProvider>()?.GetDynamicPreloadAssets(sceneToLoad, sceneToUnload);
        await preloadService.PreloadDynamicAsync(dynamicAssets, sceneToLoad);
    }
}
