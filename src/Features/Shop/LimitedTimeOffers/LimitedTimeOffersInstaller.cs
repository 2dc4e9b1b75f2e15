/*
 * Binds the daily offers service eagerly and puts its data, repository, definition-backed config
 * and picker into a sub-container, rather than binding them beside the service.
 */
using Brimvale.Common.Offers;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.LimitedTimeOffers;

public sealed class LimitedTimeOffersInstaller : Installer
{
    public override void InstallBindings() =>
        Container.Bind<ILimitedTimeOffersService>().To<LimitedTimeOffersService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<LimitedTimeOffersData>();
            sub.Bind<LimitedTimeOffersRepository>();
            sub.Bind<LimitedTimeOffersConfig>().FromDefinition();
            sub.Bind<LimitedTimeOfferPicker>();
        });
}
