/*
 * Binds the loading helpers and the four steps that WarmupPipeline receives as a list.
 */
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Loading;

public sealed class WarmupInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindAll<LoadingScreenProxy>();
        Container.Bind<LoadingUtilities>();
        Container.Bind<LiveOperationsStart>();

        // The steps run in this order.
        Container.Bind<IWarmupStep>().To<ConfigLoadingStep>();
        // Must stay before the main scene's step, which takes its services from this scene's
        // container.
        Container.Bind<IWarmupStep>().To<BootstrapLoadStep>();
        Container.Bind<IWarmupStep>().To<DataLoadingStep>();
        Container.Bind<IWarmupStep>().To<MainSceneLoadStep>();
        Container.BindInterfaces<WarmupPipeline>();
    }
}
