/*
 * Binds the race service together with the parts it is built from, which live in a sub-container
 * of their own.
 */
using Brimvale.Common.Cheats;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Events.ChapterRace;

public sealed class ChapterRaceInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindAll<ChapterRaceService>().Eager().FromSubContainer(sub =>
        {
            sub.BindAll<ChapterRaceConfig>().FromDefinition();
            sub.Bind<ChapterRaceBotsConfig>().FromDefinition();
            sub.Bind<ChapterRaceData>();
            sub.Bind<ChapterRaceRepository>();
            sub.Bind<ChapterRaceBots>();
            sub.Bind<ChapterRaceStandings>();
            sub.Bind<ChapterRaceAnalyticsService>();
        });
        // Bound outside the sub-container, since the page reaches the race only through
        // IChapterRaceService.
        Container.Bind<ICheatPage>().To<ChapterRaceCheats>();
    }
}
