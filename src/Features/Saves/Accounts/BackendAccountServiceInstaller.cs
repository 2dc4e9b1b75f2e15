/*
 * Binds the account service through a sub-container that also holds its account chooser and the
 * developer's account config.
 */
using Brimvale.Common.Accounts;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Accounts;

public sealed class BackendAccountServiceInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IAccountService>().To<BackendAccountService>().FromSubContainer(sub =>
    {
        sub.Bind<EditorAccountConfig>();
        sub.Bind<AccountChooser>();
    });
}
