/*
 * Binds the services that describe players and share the local player's profile.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Players;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Users;

public sealed class UserInfoInstaller : Installer
{
    public override void InstallBindings()
    {
        // Leaves an earlier binding of this interface in place, so a replacement has to be bound
        // before this installer runs.
        Container.Bind<IUserInfoBackendService>().To<UserInfoBackendService>().IfNotBound();
        Container.Bind<IUserGuildInfoProvider>().To<PlayerPrefsUserGuildInfoProvider>();
        Container.Bind<IUserInfoService>().To<UserInfoService>();
        Container.BindAll<ProfilePublisher>();
    }
}
