/*
 * Binds the gear UI services, the S-grade access object and the gear cheat page, so that the
 * container can supply them to other classes.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Gear;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Gear;

public sealed class GearUIInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IGearUIService>().To<GearUIService>();
        Container.Bind<IGearNotificationsService>().To<GearNotificationsService>().Eager();
        Container.Bind<SGearAccess>();
        Container.Bind<ICheatPage>().To<TestGearButtons>();
    }
}
