/*
 * Binds the shelf service with a sub-container of its own, in which its saved data and repository
 * are bound beside it.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.CardUpgrades;

public sealed class CardUpgradePackStoreServiceInstaller : Installer
{
    public override void InstallBindings() =>
        Container.Bind<ICardUpgradePackStoreService>().To<CardUpgradePackStoreService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<CardUpgradePackStoreData>();
            sub.Bind<CardUpgradePackStoreRepository>();
        });
}
