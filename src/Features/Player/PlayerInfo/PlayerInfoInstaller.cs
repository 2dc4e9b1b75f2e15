/*
 * Binds the player info service as eager, with its data, repository and config in a sub-container.
 */
using Brimvale.Common.Players;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.PlayerInfo;

public sealed class PlayerInfoInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IPlayerInfoService>().To<PlayerInfoService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<PlayerInfoData>();
        sub.Bind<PlayerInfoRepository>();
        sub.Bind<PlayerInfoConfig>().FromDefinition();
    });
}
