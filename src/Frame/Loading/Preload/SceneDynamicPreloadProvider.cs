using Brimvale.Common.Loading.Preload;

namespace Brimvale.Features.Loading.Preload;

/// <summary>Gathers what the features want loaded for a change of scene, each template once.</summary>
public sealed class SceneDynamicPreloadProvider(Lazy<IReadOnlyList<IScenePreloadSource>> sources) : ISceneDynamicPreloadProvider
{
    public IReadOnlyList<Template>? GetDynamicPreloadAssets(string sceneToLoad, string? sceneToUnload)
    {
        var assets = sources.Value.SelectMany(source => source.GetAssets(sceneToLoad, sceneToUnload))
            .OfType<Template>().Distinct().ToList();
        return assets.Count > 0 ? assets : null;
    }
}
