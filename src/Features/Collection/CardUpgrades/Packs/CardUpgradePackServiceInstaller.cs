/*
 * Binds the bundle service with a sub-container of its own, where the drop rules and the bundle
 * list come from definitions.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.CardUpgrades;

public sealed class CardUpgradePackServiceInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<ICardUpgradePackService>().To<CardUpgradePackService>().FromSubContainer(sub =>
    {
        sub.Bind<CardUpgradePacksConfig>().FromDefinition();
        sub.Bind<CardUpgradePackDefinitionProvider>().FromDefinition();
    });
}
