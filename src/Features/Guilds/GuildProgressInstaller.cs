/*
 * Registers the guild progress services, their data and their configs with the container.
 * InstallBindings sets up claims, deeds, levels, perks, effort, achievements and quests, then
 * calls InstallContributions for the contribution service and the reporters. A binding marked
 * Eager is made at the start; the others wait until something asks for them. Helpers that belong
 * to one service are mostly registered on that service's sub-container instead of on Container.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

/// <summary>What a guild works on together: quests, achievements and the jar, and the levels and perks that they bring.</summary>
public sealed class GuildProgressInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IGuildFeatureInstanceProvider>().To<GuildCalendarProvider>();
        Container.Bind<GuildClaimsData>();
        Container.Bind<GuildClaims>().Eager();
        Container.Bind<WaitingDeedsData>();
        Container.Bind<WaitingDeeds>().Eager();
        // GuildProgressionConfig and GuildQuestConfig are Definitions that implement these
        // interfaces, so consumers depend on the interface and not on the loaded class.
        Container.Bind<IGuildProgressionConfig>().FromDefinition();
        Container.Bind<IGuildAchievementConfig>().FromDefinition();
        Container.Bind<IGuildQuestConfig>().FromDefinition();

        Container.Bind<IGuildProgressionService>().To<GuildProgressionService>().Eager().FromSubContainer(
            sub => sub.Bind<IGuildProgressionBackendService>().To<GuildProgressionBackendService>());
        // Without Eager the perks service is made only when something such as GuildLevelUpPanel
        // asks for it.
        Container.Bind<IGuildPerksService>().To<GuildPerksService>().FromSubContainer(
            sub => sub.Bind<IGuildPerksConfig>().FromDefinition());
        // Bound by its interfaces, so no single one is named here; its data, repository, config
        // and backend go into its sub-container.
        Container.BindInterfaces<GuildEffortService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<TolvatGuildEffortData>();
            sub.Bind<IGuildEffortRepository>().To<GuildEffortRepository>();
            sub.Bind<IGuildEffortConfig>().FromDefinition();
            sub.Bind<IGuildEffortBackendService>().To<GuildEffortBackendService>();
        });

        // This backend is registered on Container itself and not in the sub-container below, which
        // holds only the analytics.
        Container.Bind<IGuildAchievementBackendService>().To<GuildAchievementBackendService>();
        Container.Bind<IGuildAchievementService>().To<GuildAchievementService>().Eager().FromSubContainer(
            sub => sub.Bind<IGuildAchievementAnalyticsService>().To<GuildAchievementAnalyticsService>());
        Container.Bind<IGuildAchievementReadService>().To<GuildAchievementReadService>();
        Container.Bind<IGuildQuestService>().To<GuildQuestService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<GuildQuestMailData>();
            sub.Bind<IGuildQuestMailRepository>().To<GuildQuestMailRepository>();
            sub.Bind<FinishedQuestWeeks>();
            sub.Bind<IGuildQuestBackendService>().To<GuildQuestBackendService>();
            sub.Bind<IGuildQuestAnalyticsService>().To<GuildQuestAnalyticsService>();
        });
        InstallContributions();
    }

    /// <summary>Nobody asks for the reporters, so each is made at the start.</summary>
    void InstallContributions()
    {
        Container.Bind<IGuildContributionService>().To<GuildContributionService>().Eager();
        // A new reporter needs Eager too: with nobody to ask for it, it would otherwise never be
        // made and would report nothing.
        Container.Bind<ChapterUnlockReporter>().Eager();
        Container.Bind<HeroUnlockReporter>().Eager();
        Container.Bind<PetDiscoverReporter>().Eager();
        Container.Bind<RaidBossWaveKillReporter>().Eager();
        Container.Bind<CardUpgradeReporter>().Eager();
        Container.Bind<SStoneSpendReporter>().Eager();
        Container.Bind<PackOpenReporter>().Eager();
        Container.Bind<PurchaseReporter>().Eager();
        Container.Bind<EverStoneReporter>().Eager();
        Container.Bind<DiamondSpendReporter>().Eager();
        Container.Bind<BattleEndReporter>().Eager();
        Container.Bind<WinRankedBattleReporter>().Eager();
        Container.Bind<BuyCharmReporter>().Eager();
        Container.Bind<UnlockCharmSlotReporter>().Eager();
        Container.Bind<HeroUpgradeReporter>().Eager();
        Container.Bind<PetUpgradeReporter>().Eager();
        Container.Bind<BattlePassRewardReporter>().Eager();
        Container.Bind<AllyDiscoverReporter>().Eager();
    }
}
