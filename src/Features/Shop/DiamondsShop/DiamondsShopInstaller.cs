/*
 * Binds the diamonds shop service eagerly, so that its items can receive earlier payments from the
 * start, with its config, data and repository in a sub-container.
 */
using Brimvale.Common.Currencies;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.DiamondsShop;

public sealed class DiamondsShopInstaller : Installer
{
    public override void InstallBindings() =>
        Container.Bind<IDiamondsShopService>().To<DiamondsShopService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<DiamondsShopConfig>().FromDefinition("diamonds-shop");
            sub.Bind<DiamondsShopData>();
            sub.Bind<DiamondsShopRepository>();
        });
}
