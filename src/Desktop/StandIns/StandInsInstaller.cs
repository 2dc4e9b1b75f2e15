using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Customization;
using Brimvale.Common.GameVersion;
using Brimvale.Common.Guilds;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Players;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;

namespace Brimvale.Desktop.StandIns;

/// <summary>
/// Everything that is still to come: contracts that built features use, each with the least behind it that lets the game run honestly.
/// Whoever builds the feature removes its line and its class.
/// </summary>
public sealed class StandInsInstaller : Installer
{
    public override void InstallBindings()
    {
        // Saves
        Container.Bind<IRevampMigrationHandler>().To<NoOldSaves>();

        // Collection
        Container.BindAll<PlannedGrowth>().Eager();
        Container.Bind<ISkillCardsPreloadService>().To<NoCardPreloading>().IfNotBound();

        // Progress
        Container.Bind<ITutorialService>().To<NoTutorial>();

        // Pantheon
        Container.Bind<IPantheonService>().To<NoLeague>();

        // Guilds
        Container.BindInterfaces<NoGuildBossRaid>();

        // Shop
        Container.Bind<IAdsService>().To<BreakInsteadOfAds>();
        Container.Bind<IAnalyticsService>().To<NoAnalytics>();

        // Events

        // Player
        Container.Bind<ICustomizationUnlocker>().To<NoCosmetics>();
        Container.Bind<IPlayerStatisticService>().To<LossesFromStreak>();

        // DevTools
    }
}
