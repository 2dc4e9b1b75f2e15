/*
 * Registers the cosmetics unlocker eagerly, so that no consumer has to request it first.
 */
namespace Brimvale.Features.Customization;

public sealed class CustomizationUnlockInstaller : Installer
{
    public override void InstallBindings() => Container.BindAll<CustomizationUnlocker>().Eager();
}
