/*
 * Binds the token shop eagerly, so that its items needn't wait for a panel, with its config in a
 * sub-container.
 */
using Brimvale.Common.Shop;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.SGearTokensShop;

public sealed class SGearTokensShopServiceInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<ISGearTokensShopService>().To<SGearTokensShopService>().Eager()
        .FromSubContainer(sub => sub.Bind<SGearTokenShopConfig>().FromDefinition());
}
