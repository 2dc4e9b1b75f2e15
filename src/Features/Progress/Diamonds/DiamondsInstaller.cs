/*
 * Binds IDiamondsService to an eagerly created DiamondsService, with its data and repository bound
 * inside its own sub-container.
 */
using Brimvale.Common.Currencies;

namespace Brimvale.Features.Diamonds;

public sealed class DiamondsInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IDiamondsService>().To<DiamondsService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<DiamondsData>();
        sub.Bind<DiamondsRepository>();
    });
}
