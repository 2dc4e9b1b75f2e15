using Brimvale.Common.Shop;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.ItemShops;

/// <summary>The shops with a fixed catalogue. They exist from the start, to take what was paid for in an earlier run.</summary>
public sealed class ShopInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<ICardPacksShopService>().To<CardPacksShopService>().Eager()
            .FromSubContainer(sub => sub.Bind<CardPacksShopConfig>().FromDefinition());
        Container.Bind<IJokerPacksShopService>().To<JokerPacksShopService>().Eager()
            .FromSubContainer(sub => sub.Bind<JokerPacksShopConfig>().FromDefinition());
        Container.Bind<ISkeletonKeysShopService>().To<SkeletonKeysShopService>().Eager()
            .FromSubContainer(sub => sub.Bind<SkeletonKeysShopConfig>().FromDefinition());
    }
}
