/*
 * Builds the version service, its repository and its data in a container of their own, and
 * eagerly, since the service's constructor registers for the loading of the save.
 */
using Brimvale.Engine.Injection;

namespace Brimvale.Features.GameVersion;

public sealed class GameVersionInstaller : Installer
{
    public override void InstallBindings() => Container.BindAll<GameVersionService>().FromSubContainer(version =>
    {
        version.Bind<GameVersionService>().AsSingle();
        version.Bind<GameVersionRepository>().AsSingle();
        version.Bind<GameVersionData>().AsSingle();
    }).Eager();
}
