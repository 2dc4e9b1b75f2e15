/*
 * Binds the daily gift service, created eagerly in a sub-container that also holds the config,
 * data and repository it is built from.
 */
using Brimvale.Common.DailyGift;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.DailyGift;

public sealed class DailyGiftInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IDailyGiftService>().To<DailyGiftService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<DailyGiftConfig>().FromDefinition();
        sub.Bind<DailyGiftData>();
        sub.Bind<DailyGiftRepository>();
    });
}
