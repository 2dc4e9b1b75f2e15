/*
 * Binds the preload data, the context resolver and the services that load and hold a scene's
 * templates.
 */
using Brimvale.Common.Loading.Preload;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Loading.Preload;

/// <summary>The preloading that the start-up itself needs.</summary>
public sealed class PreloadInstaller : Installer
{
    public override void InstallBindings()
    {
        // These two definitions work as a chain: a scene's name gives its context, and the context
        // gives its profile.
        Container.Bind<ScenePreloadRegistry>().FromDefinition();
        Container.Bind<ScenePreloadContextMap>().FromDefinition();
        Container.Bind<IPreloadContextResolver>().To<SceneNamePreloadContextResolver>();
        Container.BindAll<ScenePreloadService>();
        Container.Bind<SceneAssetsPreloader>();
    }
}
