using Brimvale.Common.WorldTextPopups;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.WorldTextPopups;

/// <summary>Belongs in every scene with a fight.</summary>
public sealed class WorldTextPopupsInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IWorldTextPopupsService>().To<WorldTextPopupsService>();
}
