/*
 * Binds the special days event service as an eager single entry point, while its config, save data
 * and repository live in a sub-container that serves only it.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.SpecialDays;

public sealed class SpecialDaysEventInstaller : Installer
{
    public override void InstallBindings() =>
        Container.Bind<ISpecialDaysEventService>().To<SpecialDaysEventService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<SpecialDaysEventConfig>().FromDefinition();
            sub.Bind<SpecialDaysEventData>();
            sub.Bind<SpecialDaysEventRepository>();
        });
}
