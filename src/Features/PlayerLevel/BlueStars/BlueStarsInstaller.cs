/*
 * Wires the star balance, the player level, the leaderboard and the power services into the
 * container. The star and level repositories are bound in sub-containers of the services that use
 * them, so other code goes through those services. Configurations come from named definitions.
 */
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Power;

namespace Brimvale.Features.BlueStars;

/// <summary>Blue stars, with the level and the power that follow from them.</summary>
public sealed class BlueStarsInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IBlueStarsService>().To<BlueStarsService>().Eager().FromSubContainer(sub => sub.Bind<BlueStarsRepository>());
        Container.Bind<IPlayerLevelService>().To<PlayerLevelService>().Eager().FromSubContainer(sub =>
        {
            // The repository takes this object in its constructor, so both belong in the same
            // sub-container.
            sub.Bind<PlayerLevelData>();
            sub.Bind<PlayerLevelRepository>();
        });
        // IfNotBound lets a binding made earlier stand, as for the configurations below.
        Container.Bind<IBlueStarsLeaderboardBackendService>().To<BlueStarsLeaderboardBackendService>().IfNotBound();
        Container.BindAll<BlueStarsLeaderboardService>();
        Container.Bind<IBlueStarsPowerService>().To<BlueStarsPowerService>();
        Container.BindAll<PlayerPowerService>();
        Container.Bind<INetPowerService>().To<NetPowerService>();
        Container.Bind<INetPowerConfig>().FromDefinition("net-power").IfNotBound();
        Container.Bind<IPlayerLevelConfig>().FromDefinition("player-levels").IfNotBound();
        Container.Bind<IBlueStarsPowerConfig>().FromDefinition("blue-stars-power").IfNotBound();
    }
}
