/*
 * Binds the coins shop service eagerly, so that it can follow the clock before a panel asks for
 * it, with its config, data and repository in a sub-container.
 */
using Brimvale.Common.Currencies;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.CoinsShop;

public sealed class CoinsShopInstaller : Installer
{
    public override void InstallBindings() =>
        Container.Bind<ICoinsShopService>().To<CoinsShopService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<CoinsShopConfig>().FromDefinition("coins-shop");
            sub.Bind<CoinsShopData>();
            sub.Bind<CoinsShopRepository>();
        });
}
