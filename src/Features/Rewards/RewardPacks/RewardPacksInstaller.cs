/*
 * Registers the pack feature in the container: its two definitions, analytics, the service and the
 * classes that roll cards and bonuses.
 */
using Brimvale.Common.RewardPacks;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.RewardPacks;

public sealed class RewardPacksInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<RewardPacksConfig>().FromDefinition();
        Container.Bind<IRewardPackDefinitionProvider>().FromDefinition("pack-looks");
        Container.Bind<IRewardPackAnalyticsService>().To<RewardPackAnalyticsService>();
        Container.Bind<IRewardPacksService>().To<RewardPacksService>().Eager().FromSubContainer(sub =>
        {
            // Data and repository are bound in the service's sub-container, not in the outer one,
            // so that the counters are reached through IRewardPacksService.
            sub.Bind<RewardPacksData>();
            sub.Bind<RewardPacksRepository>();
        });
        Container.Bind<PackCardRoll>();
        Container.Bind<PackBonusRoll>();
        Container.Bind<PackCardDropRatesCalculator>();
    }
}
