/*
 * Binds the unlock service eagerly, since its work starts in Initialize and then follows events,
 * and gives it its save data, repository and rules in a sub-container.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.CardsUnlock;

public sealed class CardUnlockInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<ICardsUnlockService>().To<CardsUnlockService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<CardUnlockDatas>();
        sub.Bind<CardsUnlockRepository>();
        sub.Bind<CardUnlockServiceConfig>().FromDefinition();
    });
}
