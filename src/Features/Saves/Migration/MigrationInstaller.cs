/*
 * Binds what converts old saves: the service that remembers what is still to be shown, the recount
 * of stars, the handler that converts, and a debugger page. The data with its repository, and the
 * two halves of the conversion, are bound in sub-containers of the classes that use them.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.GameVersion;
using Brimvale.Common.Migration;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Zarnok.Debugging;

namespace Brimvale.Features.Migration;

public sealed class MigrationInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<MigrationConfig>().FromDefinition();
        Container.Bind<IMigrationService>().To<MigrationService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<MigrationData>();
            sub.Bind<MigrationRepository>();
        });
        Container.Bind<IYellowStarsMigrationService>().To<YellowStarsMigrationService>();
        Container.Bind<IRevampMigrationHandler>().To<RevampMigrationHandler>().FromSubContainer(sub =>
        {
            sub.Bind<RevampProgress>();
            sub.Bind<RevampEntitlements>();
        });
        Container.BindDebuggerPage<SavesDebugger>();
    }
}
