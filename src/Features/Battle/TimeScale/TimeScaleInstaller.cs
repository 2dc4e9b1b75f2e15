/*
 * Binds the time scale service eagerly, so that it exists without being asked for, with its config
 * in a sub-container.
 */
using Brimvale.Common.TimeScale;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.TimeScale;

public sealed class TimeScaleInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<ITimeScaleService>().To<TimeScaleService>().Eager()
        .FromSubContainer(sub => sub.Bind<TimeScaleConfig>().FromDefinition());
}
