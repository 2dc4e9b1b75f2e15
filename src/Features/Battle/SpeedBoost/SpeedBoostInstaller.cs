/*
 * Binds the boost's service eagerly, so that it follows chapter progress before anyone asks for
 * it, with its save and config in a sub-container.
 */
using Brimvale.Common.SpeedBoost;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.SpeedBoost;

public sealed class SpeedBoostInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<ISpeedBoostService>().To<SpeedBoostService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<SpeedBoostData>();
        sub.Bind<SpeedBoostRepository>();
        sub.Bind<SpeedBoostConfig>().FromDefinition();
    });
}
