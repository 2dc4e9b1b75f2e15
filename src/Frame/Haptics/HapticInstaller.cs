/*
 * Binds the haptic service from a sub-container that holds its data, repository and configuration,
 * so the outer container gets a binding for IHapticService alone.
 */
using Brimvale.Common.Haptics;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Haptics;

public sealed class HapticInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IHapticService>().To<HapticService>().FromSubContainer(sub =>
    {
        sub.Bind<HapticService>().AsSingle();
        sub.Bind<HapticData>().AsSingle();
        sub.Bind<IHapticRepository>().To<HapticRepository>().AsSingle();
        sub.Bind<IHapticConfig>().FromDefinition("haptics");
    }).Eager();
}
