/*
 * Binds the limited one-time offers service eagerly and puts its data, repository and
 * definition-backed config into a sub-container, rather than binding them beside the service.
 */
using Brimvale.Common.Offers;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.LimitedOneTimeOffers;

public sealed class LimitedOneTimeOffersInstaller : Installer
{
    public override void InstallBindings() =>
        Container.Bind<ILimitedOneTimeOffersService>().To<LimitedOneTimeOffersService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<LimitedOneTimeOffersData>();
            sub.Bind<LimitedOneTimeOffersRepository>();
            sub.Bind<LimitedOneTimeOffersConfig>().FromDefinition();
        });
}
