/*
 * Binds the economy service in a sub-container, together with the columns it reads and the three
 * definitions that it and the columns need.
 */
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Economy;

public sealed class EconomyInstaller : Installer
{
    public override void InstallBindings() => Container.BindAll<EconomyService>().FromSubContainer(sub =>
    {
        sub.Bind<EconomyColumns>();
        sub.Bind<LateRowsConfig>().FromDefinition();
        sub.Bind<EconomySheetData>().FromDefinition();
        sub.Bind<EconomyScriptableConfig>().FromDefinition();
    });
}
