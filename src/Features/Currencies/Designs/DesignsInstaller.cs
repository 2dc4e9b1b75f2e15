/*
 * Binds the designs service, with its data, repository and definitions in a sub-container; the
 * provider is taken from a definition.
 */
using Brimvale.Common.Gear;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Designs;

public sealed class DesignsInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IDesignsService>().To<DesignsService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<DesignsData>();
        sub.Bind<DesignsRepository>();
        sub.Bind<DesignDefinitionsProvider>().FromDefinition();
    });
}
