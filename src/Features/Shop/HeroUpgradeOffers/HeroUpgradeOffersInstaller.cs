/*
 * Binds the hero offers service eagerly and gives it its config from a definition bound in a
 * sub-container.
 */
using Brimvale.Common.Offers;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.HeroUpgradeOffers;

public sealed class HeroUpgradeOffersInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IHeroUpgradeOffersService>().To<HeroUpgradeOffersService>().Eager()
        .FromSubContainer(sub => sub.Bind<HeroUpgradeOffersConfig>().FromDefinition());
}
