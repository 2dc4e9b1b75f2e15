/*
 * Binds ICharmKeysService to an eagerly created CharmKeysService, with its data and repository
 * bound inside its own sub-container.
 */
using Brimvale.Common.Currencies;

namespace Brimvale.Features.CharmKeys;

public sealed class CharmKeysInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<ICharmKeysService>().To<CharmKeysService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<CharmKeysData>();
        sub.Bind<CharmKeysRepository>();
    });
}
