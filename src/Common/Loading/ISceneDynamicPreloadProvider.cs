namespace Brimvale.Common.Loading.Preload;

/// <summary>What a scene will need given the state of the game, such as the chosen chapter's scenery.</summary>
public interface ISceneDynamicPreloadProvider
{
    /// <summary>None when there is nothing to load.</summary>
    IReadOnlyList<Template>? GetDynamicPreloadAssets(string sceneToLoad, string? sceneToUnload);
}
