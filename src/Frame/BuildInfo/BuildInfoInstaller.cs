/*
 * Binds the build info service eagerly, with its data and repository bound in a sub-container of
 * its own.
 */
using Brimvale.Engine.Injection;

namespace Brimvale.Features.BuildInfo;

public sealed class BuildInfoInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindAll<BuildInfoService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<BuildInfoData>();
            sub.Bind<BuildInfoRepository>();
        });
    }
}
