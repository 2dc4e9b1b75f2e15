/*
 * Binds the addressable service as a single shared instance, so that its usage counts are common
 * to all users, unless a binding already exists.
 */
using Brimvale.Common.Addressable;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Addressable;

public sealed class AddressablesInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IAddressableService>().To<AddressableService>().AsSingle().IfNotBound();
}
