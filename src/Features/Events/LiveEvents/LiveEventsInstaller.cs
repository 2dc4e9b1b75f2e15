/*
 * Two installers: one binds the hub that gathers the live events, the other the built-in schedule
 * and its config.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.LiveEvents;

public sealed class LiveEventsInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<ILiveEventsService>().To<LiveEventsService>();
}

public sealed class LiveOpsScheduleInstaller : Installer
{
    public override void InstallBindings()
    {
        // LiveOpsScheduleService takes the config's interface in its constructor, which this
        // binding supplies.
        Container.BindInterfaces<LiveOpsScheduleConfig>().FromDefinition();
        Container.Bind<ILiveOpsScheduleService>().To<LiveOpsScheduleService>();
    }
}
