namespace Brimvale.Common.Loading.Preload;

/// <summary>One feature's share of <see cref="ISceneDynamicPreloadProvider"/>'s answer; a mode binds one for its own scenes.</summary>
public interface IScenePreloadSource
{
    IEnumerable<Template?> GetAssets(string sceneToLoad, string? sceneToUnload);
}
