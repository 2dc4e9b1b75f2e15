/*
 * Registers the wave event's services, their saved data and the cheat page with the container. The
 * event service and the battle service each get a sub-container with the classes that only they
 * need.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Features.Events.ServerEvents;

namespace Brimvale.Features.Events.InfiniteWaves;

public sealed class InfiniteWavesInstaller : Installer
{
    public override void InstallBindings()
    {
        // The owed prizes and the backend service are bound only if nothing has claimed their
        // place yet, so a binding made earlier holds.
        Container.Bind<OwedPrizesData>().IfNotBound();
        Container.Bind<OwedPrizesRepository>().IfNotBound();
        Container.Bind<InfiniteWavesConfig>().FromDefinition();
        Container.Bind<IInfiniteWavesBackendService>().To<InfiniteWavesBackendService>().IfNotBound();
        // Data, repository and analytics are bound inside the sub-container, so other code has to
        // go through the service to change the event's state.
        Container.BindAll<InfiniteWavesService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<InfiniteWavesData>();
            sub.Bind<InfiniteWavesRepository>();
            sub.Bind<InfiniteWavesAnalyticsService>();
        });
        // The battle's level data is kept apart from the event's in the same way. The service
        // itself still takes IInfiniteWavesService from outside.
        Container.Bind<IInfiniteWavesBattleService>().To<InfiniteWavesBattleService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<InfiniteWavesLevelData>();
            sub.Bind<InfiniteWavesLevelRepository>();
            sub.Bind<WavePowerTable>();
        });
        Container.Bind<ICheatPage>().To<InfiniteWavesCheats>();
    }
}
