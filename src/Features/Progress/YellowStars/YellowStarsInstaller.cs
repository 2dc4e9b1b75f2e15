/*
 * Binds IYellowStarsService eagerly to YellowStarsService in a sub-container, which also holds the
 * data and repository bindings.
 */
using Brimvale.Common.Currencies;

namespace Brimvale.Features.YellowStars;

public sealed class YellowStarsInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IYellowStarsService>().To<YellowStarsService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<YellowStarsData>();
        sub.Bind<YellowStarsRepository>();
    });
}
