/*
 * Binds the chest key service, with its data and repository in a sub-container of their own.
 */
using Brimvale.Common.Currencies;

namespace Brimvale.Features.ChestKeys;

public sealed class ChestKeysInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IChestKeysService>().To<ChestKeysService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<ChestKeysData>();
        sub.Bind<ChestKeysRepository>();
    });
}
