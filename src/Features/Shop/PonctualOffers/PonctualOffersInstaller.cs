/*
 * Binds the ponctual offers service eagerly, with its data, repository and config in a
 * sub-container, the config coming from a definition.
 */
using Brimvale.Common.Offers;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.PonctualOffers;

public sealed class PonctualOffersInstaller : Installer
{
    public override void InstallBindings() =>
        Container.Bind<IPonctualOffersService>().To<PonctualOffersService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<PonctualOffersData>();
            sub.Bind<PonctualOffersRepository>();
            sub.Bind<PonctualOffersConfig>().FromDefinition();
        });
}
