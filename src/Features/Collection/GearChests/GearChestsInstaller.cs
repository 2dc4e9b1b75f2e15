/*
 * Binds the gear chests service eagerly from a sub-container, where its data, repository, config,
 * chest factory and S-grade chest are bound together for the service's own constructor.
 */
using Brimvale.Common.Gear;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.GearChests;

public sealed class GearChestsInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IGearChestsService>().To<GearChestsService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<GearChestsData>();
        sub.Bind<GearChestRepository>();
        sub.BindInterfaces<GearChestsConfig>().FromDefinition();
        sub.Bind<GearChestServiceItem.Factory>();
        sub.Bind<GearSGradeChestServiceItem>();
    });
}
