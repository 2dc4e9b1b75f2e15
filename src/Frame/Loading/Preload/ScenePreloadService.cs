/*
 * Loads templates under the name of the scene that needs them and gives them back when that scene
 * unloads. Fixed profiles, single templates and lists all go through HeldTemplates, so a template
 * asked for twice under one name is loaded once. Initialize attaches the unload handler and
 * Dispose detaches it.
 */
using Brimvale.Common.Addressable;
using Brimvale.Common.Loading.Preload;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Scenes;
using static Brimvale.Common.Loading.Preload.IScenePreloadService;

namespace Brimvale.Features.Loading.Preload;

public sealed class ScenePreloadService(IAddressableService addressableService, ScenePreloadRegistry registry, SceneLoader scenes)
    : IScenePreloadService, IInitializable, IDisposable
{
    readonly HeldTemplates _held = new(addressableService);

    public void Initialize() => scenes.SceneUnloaded += OnSceneUnloaded;
    public void Dispose() => scenes.SceneUnloaded -= OnSceneUnloaded;

    /// <summary>
    /// A context without a profile loads nothing and completes at once.
    /// </summary>
    public Task PreloadAsync(PreloadContextId contextId, string sceneName) =>
        PreloadDynamicAsync(registry.Get(contextId)?.Prefabs, sceneName);
    /// <summary>
    /// Null is allowed, as Hold filters it out.
    /// </summary>
    public Task PreloadDynamicAsync(Template? reference, string sceneName = DEFAULT_SCENE_NAME) => _held.Hold(sceneName, [reference]);
    public Task PreloadDynamicAsync(IEnumerable<Template>? references, string sceneName = DEFAULT_SCENE_NAME) =>
        _held.Hold(sceneName, references ?? []);

    public void ReleaseDynamic(Template? reference, string sceneName = DEFAULT_SCENE_NAME)
    {
        if (reference is not null) _held.Release(sceneName, reference);
    }

    void OnSceneUnloaded(string sceneName)
    {
        _held.ReleaseAll(sceneName);
        // Templates held without a scene name last only until the next unload of any scene.
        _held.ReleaseAll(DEFAULT_SCENE_NAME);
    }
}
