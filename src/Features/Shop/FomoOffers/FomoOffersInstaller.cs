/*
 * Binds the offer service eagerly in a sub-container that also holds its data, repository and
 * chosen config.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Offers;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.FomoOffers;

public sealed class FomoOffersInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IFomoOffersService>().To<FomoOffersService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<FomoOffersData>();
        sub.Bind<FomoOffersRepository>();
        // Goes through a method because the choice depends on GameConfig, which has to be resolved
        // first.
        sub.Bind<FomoOffersConfig>().FromMethod(ChooseConfig);
    });

    /// <summary>The new way of offering heroes may have numbers of its own.</summary>
    static FomoOffersConfig ChooseConfig(Container container)
    {
        var library = container.Resolve<DefinitionLibrary>();
        // The library is asked for the separate definition only when the new flow is on. If the
        // flow is on but that definition is missing, the common one serves.
        return container.Resolve<GameConfig>().HeroOffersNewFlowConfig.IsEnabled
            && library.TryGet<FomoOffersConfig>("after-losses-new-flow", out var own)
            ? own
            : library.Get<FomoOffersConfig>("after-losses");
    }
}
