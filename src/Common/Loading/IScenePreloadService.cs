namespace Brimvale.Common.Loading.Preload;

/// <summary>Loads templates ahead for a scene and holds them until that scene is unloaded.</summary>
public interface IScenePreloadService
{
    /// <summary>What is preloaded under this name lasts until any scene is unloaded.</summary>
    const string DEFAULT_SCENE_NAME = "DefaultScene";

    Task PreloadAsync(PreloadContextId contextId, string sceneName);
    Task PreloadDynamicAsync(Template? reference, string sceneName = DEFAULT_SCENE_NAME);
    Task PreloadDynamicAsync(IEnumerable<Template>? references, string sceneName = DEFAULT_SCENE_NAME);
    void ReleaseDynamic(Template? reference, string sceneName = DEFAULT_SCENE_NAME);
}
