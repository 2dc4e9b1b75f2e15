/*
 * Binds the raid's configs, services and cheat pages in the container. The raid service comes from
 * a sub-container that holds its saved data, backend access and factory for balancing items, while
 * the services around it are bound outside and reach that data through the service's interfaces.
 * The eager ones are created without waiting for somebody to ask for them.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Guild;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

/// <summary>The raid against the guild's boss: its round, its fights, its places and what it pays.</summary>
public sealed class GuildBossRaidInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IGuildBossRaidCoreConfig>().FromDefinition();
        // Bound by all its interfaces, because the balancing item asks for the battle's visual
        // config, while the pay and the featured stats ask for the general one.
        Container.BindInterfaces<GuildBossRaidVisualConfigData>().FromDefinition();
        Container.BindInterfaces<GuildBossRaidService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<GuildBossRaidRepositoryData>();
            sub.Bind<IGuildBossRaidRepository>().To<GuildBossRaidRepository>();
            sub.Bind<UnreportedFightsData>();
            sub.Bind<UnreportedFights>();
            sub.Bind<IGuildBossRaidBackendService>().To<GuildBossRaidBackendService>();
            // The four types must match the first parameters of the item's constructor in order:
            // boss index, level, health left and precision. The two configs come from the
            // container.
            sub.BindFactory<Factory<int, int, float, int, GuildBossRaidBalancingServiceItem>>();
        });
        Container.Bind<IGuildBossRaidBossStatsProvider>().To<GuildBossRaidBossStatsProviderCore>();
        Container.Bind<IGuildBossRaidPerLevelFeaturedStatsProvider>().To<GuildBossRaidPerLevelFeaturedStatsProvider>();
        // A binding made earlier for these rewards stays in force, so this one must run after it.
        Container.Bind<IGuildBossRaidRewardsConfig>().FromDefinition().IfNotBound();
        Container.Bind<IGuildBossRaidRewardsService>().To<GuildBossRaidRewardsService>();
        Container.Bind<IGuildBossRaidAnalyticsService>().To<GuildBossRaidAnalyticsService>();
        Container.Bind<IGuildBossRaidTransitionService>().To<GuildBossRaidTransitionService>();
        Container.Bind<IGuildBossRaidNotificationsService>().To<GuildBossRaidNotificationsService>();
        Container.Bind<IGuildBossRaidLeaderboardService>().To<GuildBossRaidLeaderboardService>();
        Container.Bind<RaidLetters>();
        Container.Bind<FinishedRaidPay>();
        Container.Bind<RaidWithoutGuild>().Eager();
        Container.Bind<IGuildBossRaidBattleService>().To<GuildBossRaidBattleService>().Eager();
        Container.Bind<ICheatPage>().To<GuildBossRaidCheats>();
        Container.Bind<ICheatPage>().To<GuildBossRaidRoundCheats>();
        Container.Bind<ICheatPage>().To<GuildBossRaidPowerCheats>();
    }
}
