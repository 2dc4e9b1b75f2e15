/*
 * Binds the hero preloading and the scene sources that SceneDynamicPreloadProvider gathers into
 * one list.
 */
using Brimvale.Common.Loading.Preload;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Loading.Preload;

/// <summary>The preloading that asks the game-wide services what is in use.</summary>
public sealed class HeroesPreloadInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindAll<HeroesPreloadService>();
        Container.Bind<IScenePreloadSource>().To<ChapterPreloadSource>();
        Container.Bind<IScenePreloadSource>().To<ModesPreloadSource>();
        // Joins the same list through its IScenePreloadSource interface, but comes from a
        // definition because its templates are data.
        Container.BindInterfaces<PanelsPreloadSource>().FromDefinition();
        Container.Bind<ISceneDynamicPreloadProvider>().To<SceneDynamicPreloadProvider>();
    }
}
