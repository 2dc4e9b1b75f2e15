/*
 * Binds the one-time offers service eagerly, with its data, repository and ad rules in a
 * sub-container of their own.
 */
using Brimvale.Common.Offers;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.OneTimeOffers;

public sealed class OneTimeOffersInstaller : Installer
{
    public override void InstallBindings() =>
        Container.Bind<IOneTimeOffersService>().To<OneTimeOffersService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<OneTimeOffersData>();
            sub.Bind<OneTimeOffersRepository>();
            sub.Bind<InterstitialRules>();
        });
}
