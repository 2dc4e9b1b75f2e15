/*
 * Registers the league's configs, services and saved state outside of matches. InstallBindings
 * binds definitions and shared services on the main container, then calls one method for each
 * feature: season, barracks, heroes and analytics. Those methods bind the feature's main service
 * eagerly, with its data and repository in a sub-container, so other code is meant to go through
 * the service interface and not the stored data.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Pantheon;

/// <summary>The league outside of its matches. The season comes before the barracks: charms open with its leagues.</summary>
public sealed class PantheonInstaller : Installer
{
    public override void InstallBindings()
    {
        // Definition-backed types take their instance from FromDefinition. BindInterfaces
        // registers the interfaces they implement, while the two bound with plain Bind below are
        // asked for by class.
        Container.BindInterfaces<PantheonUnitDefinitionsProvider>().FromDefinition();
        Container.BindInterfaces<PantheonUnitSlotDefinitionsProvider>().FromDefinition();
        Container.BindInterfaces<PantheonModeConfig>().FromDefinition();
        Container.BindInterfaces<PantheonMatchmakingConfig>().FromDefinition();
        Container.Bind<PantheonBotSnapshotConfig>().FromDefinition();
        Container.Bind<PantheonRemoteConfig>().FromDefinition();
        Container.BindInterfaces<PantheonRemoteConfigService>();
        Container.Bind<IPantheonCheatsService>().To<PantheonCheatsService>();
        // Gives way to a backend that is already bound, so a replacement has to be registered
        // before this installer runs.
        Container.Bind<IPantheonBackendService>().To<PantheonBackendService>().IfNotBound();

        Container.Bind<PantheonRunningMatchData>();
        Container.Bind<PantheonRunningMatchRepository>();
        // The season and barracks services are both bound eagerly, so the order of these two calls
        // carries the rule stated in the summary.
        InstallSeason();
        InstallBarracks();
        InstallHeroes();
        InstallAnalytics();

        Container.Bind<IPantheonService>().To<PantheonService>();
        Container.Bind<IHexCardDescriptionSplitter>().To<HexCardDescriptionSplitter>();
        Container.Bind<IPantheonNotificationsService>().To<PantheonNotificationsService>();
    }

    /// <summary>
    /// The config, data, repository, ranking calculator and migrations are bound on sub and not on
    /// Container, which keeps them with the season service.
    /// </summary>
    void InstallSeason() => Container.Bind<IPantheonSeasonService>().To<PantheonSeasonService>().Eager().FromSubContainer(sub =>
    {
        sub.BindInterfaces<PantheonSeasonConfig>().FromDefinition();
        sub.Bind<PantheonSeasonData>();
        sub.Bind<PantheonSeasonRepository>();
        sub.Bind<PantheonRankingCalculator>();
        sub.Bind<PantheonSeasonMigrations>();
    });

    void InstallBarracks()
    {
        Container.Bind<IPantheonUnitTypeIconService>().To<PantheonUnitTypeIconService>();
        Container.Bind<IPantheonUnitsService>().To<PantheonUnitsService>().Eager().FromSubContainer(sub =>
        {
            sub.BindInterfaces<PantheonUnitsConfig>().FromDefinition();
            sub.Bind<PantheonUnitsData>();
            sub.Bind<PantheonUnitsRepository>();
            // Units, unit slots, charm slots and charms are bound as factories, because there are
            // many of each and they are made at run time.
            sub.BindFactory<PantheonUnitServiceItem.Factory>();
            sub.BindFactory<PantheonUnitSlotServiceItem.Factory>();
            sub.BindFactory<PantheonUnitModifierSlotServiceItem.Factory>();
            sub.BindFactory<PantheonUnitModifierServiceItem.Factory>();
        });
        // The level sync handlers are bound on the main container, outside the sub-container
        // above, so they can't count on the units data or repository bound there.
        Container.Bind<CharmKeysLevelSyncHandler>();
        Container.Bind<PantheonUnitLevelSyncHandler>();
    }

    /// <summary>
    /// Hero selection and selected cards are separate services, each with its own config, data and
    /// repository, so neither sub-container holds the other's state.
    /// </summary>
    void InstallHeroes()
    {
        Container.Bind<IPantheonHeroSelectionService>().To<PantheonHeroSelectionService>().Eager().FromSubContainer(sub =>
        {
            sub.BindInterfaces<PantheonHeroSelectionConfig>().FromDefinition();
            sub.Bind<PantheonHeroSelectionData>();
            sub.Bind<PantheonHeroSelectionRepository>();
        });
        Container.Bind<IPantheonHeroSelectedCardsService>().To<PantheonHeroSelectedCardsService>().Eager().FromSubContainer(sub =>
        {
            sub.BindInterfaces<PantheonHeroSelectedCardsConfig>().FromDefinition();
            sub.Bind<PantheonHeroSelectedCardsData>();
            sub.Bind<PantheonHeroSelectedCardsRepository>();
        });
    }

    /// <summary>
    /// Follows the same pattern, but with no config; the match descriptions are kept beside the
    /// analytics data.
    /// </summary>
    void InstallAnalytics() =>
        Container.Bind<IPantheonAnalyticsService>().To<PantheonAnalyticsService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<PantheonAnalyticsData>();
            sub.Bind<PantheonAnalyticsRepository>();
            sub.Bind<PantheonMatchDescriptions>();
        });
}
