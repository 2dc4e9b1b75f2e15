/*
 * Binds the contest's parts: the service eagerly, its config, data, repository and analytics in a
 * sub-container, and the cheat page beside it.
 */
using Brimvale.Common.Cheats;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Features.Events.ServerEvents;

namespace Brimvale.Features.Events.HighScore;

public sealed class TolvatHighScoreInstaller : Installer
{
    public override void InstallBindings()
    {
        // IfNotBound lets another installer bind the store of owed prizes first, so that events
        // can share one.
        Container.Bind<OwedPrizesData>().IfNotBound();
        Container.Bind<OwedPrizesRepository>().IfNotBound();
        Container.Bind<ITolvatHighScoreBackendService>().To<TolvatHighScoreBackendService>().IfNotBound();
        Container.BindAll<TolvatHighScoreService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<TolvatHighScoreConfig>().FromDefinition();
            sub.Bind<TolvatHighScoreData>();
            sub.Bind<TolvatHighScoreRepository>();
            sub.Bind<TolvatHighScoreAnalyticsService>();
        });
        Container.Bind<ICheatPage>().To<HighScoreCheats>();
    }
}
