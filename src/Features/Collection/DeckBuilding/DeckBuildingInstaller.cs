/*
 * Binds the deck service eagerly, with its save data, repository and config in a sub-container,
 * and binds the notifications service beside it, which reaches deck state through
 * IDeckBuildingService.
 */
using Brimvale.Common.DeckBuilding;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.DeckBuilding;

public sealed class DeckBuildingInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IDeckBuildingService>().To<DeckBuildingService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<DeckBuildingDatas>();
            sub.Bind<DeckBuildingRepository>();
            sub.Bind<DeckBuildingConfig>().FromDefinition();
        });
        Container.Bind<IDeckBuildingNotificationsService>().To<DeckBuildingNotificationsService>();
    }
}
