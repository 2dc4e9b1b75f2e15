/*
 * Binds the statistics service eagerly, with its data and repository inside a sub-container, so
 * other code reaches them through IPlayerStatisticService.
 */
using Brimvale.Common.Players;

namespace Brimvale.Features.PlayerStatistic;

public sealed class PlayerStatisticInstaller : Installer
{
    public override void InstallBindings() =>
        Container.Bind<IPlayerStatisticService>().To<PlayerStatisticService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<PlayerStatisticData>();
            sub.Bind<PlayerStatisticRepository>();
        });
}
