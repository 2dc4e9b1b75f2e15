/*
 * Binds the two logs: the progression log with its data and repository in a sub-container, and the
 * custom log on its own.
 */
using Brimvale.Common.ProgressionLog;

namespace Brimvale.Features.ProgressionLog;

public sealed class ProgressionLogInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IProgressionLogService>().To<ProgressionLogService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<ProgressionLogData>();
            sub.Bind<ProgressionLogRepository>();
        });
        Container.Bind<ICustomLogService>().To<CustomLogService>();
    }
}
