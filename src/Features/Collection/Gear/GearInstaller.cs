/*
 * Binds the gear configuration, services and cheat page to the interfaces by which they are
 * requested, and pulls in the separate installers for progression and chests.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Gear;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Features.GearChests;
using Brimvale.Features.GearMerge;
using Brimvale.Features.SGearEnhance;

namespace Brimvale.Features.Gear;

/// <summary>The rules of gear: the bag, merging, enhancing and the chests.</summary>
public sealed class GearInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindInterfaces<GearConfig>().FromDefinition();
        Container.Bind<SGradeGearVisualsConfig>().FromDefinition();
        Container.Bind<StatsShortNameService>();
        Container.Bind<IGearAnalyticsService>().To<GearAnalyticsService>();
        Container.Install<GearProgressionStrategyInstaller>();
        // The saved data and its repository are bound in a sub-container, which keeps them to
        // GearService: other code goes through IGearService, whose lists and events would miss a
        // change made straight in the repository.
        Container.Bind<IGearService>().To<GearService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<GearData>();
            sub.Bind<GearRepository>();
        });
        Container.Bind<IGearMergeService>().To<GearMergeService>();
        Container.Bind<IGearEnhanceService>().To<GearEnhanceService>();
        Container.Install<GearChestsInstaller>();
        Container.Bind<ICheatPage>().To<GearCheats>();
    }
}
