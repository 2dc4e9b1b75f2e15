/*
 * Binds the parts of the server session as single instances, with IServerService as the way in for
 * other features. The settings and the clock are bound only if nobody has done so, so whoever
 * wants others must bind them before this installer runs.
 */
using Brimvale.Common.Server;
using Brimvale.Engine.Injection;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Server;

/// <summary>The session and the server's time. Without <see cref="BackendServerSettings"/> bound before it, there is no server.</summary>
public sealed class BackendServerInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindInstance(BackendServerSettings.None).IfNotBound();
        Container.BindInstance(TimeProvider.System).IfNotBound();
        Container.Bind<BackendLog>().AsSingle();
        Container.Bind<BackendEnvironments>().AsSingle();
        Container.Bind<BackendLoginState>().AsSingle();
        Container.Bind<ServerTimeEndpoint>().AsSingle();
        Container.Bind<TrustedTime>().AsSingle();
        Container.Bind<BackendServer>().AsSingle();
        Container.Bind<SharedRewards>().AsSingle();
        Container.Bind<IServerService>().To<BackendServerService>().AsSingle();
    }
}
