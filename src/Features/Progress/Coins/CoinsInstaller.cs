/*
 * Binds ICoinsService to an eagerly created CoinsService, keeping its data and repository in a
 * sub-container.
 */
using Brimvale.Common.Currencies;

namespace Brimvale.Features.Coins;

public sealed class CoinsInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<ICoinsService>().To<CoinsService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<CoinsData>();
        sub.Bind<CoinsRepository>();
    });
}
