/*
 * Wires up the race: both reward configs and the cheat page are bound in the outer container,
 * while the saves, the room, the bots' config and the analytics are bound in the service's
 * sub-container.
 */
using Brimvale.Common.Cheats;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Events.TolvatRace;

public sealed class TolvatRaceInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindAll<TolvatRaceConfig>().FromDefinition();
        Container.Bind<TolvatRaceRewardsConfig>().FromDefinition();
        // The cheat page asks for ITolvatRaceService, so it reaches the room and the saves only
        // through what the service offers.
        Container.BindAll<TolvatRaceService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<TolvatRaceData>();
            sub.Bind<TolvatRaceRepository>();
            sub.Bind<TolvatRaceBotsConfig>().FromDefinition();
            sub.Bind<TolvatRaceLocalRoomData>();
            sub.Bind<TolvatRaceLocalRoomRepository>();
            sub.Bind<TolvatRaceLocalRoomService>();
            sub.Bind<TolvatRaceAnalyticsService>();
        });
        Container.Bind<ICheatPage>().To<TolvatRaceCheats>();
    }
}
