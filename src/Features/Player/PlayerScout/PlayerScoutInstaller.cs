/*
 * Binds the scout service, with its reader in a sub-container, and adds the scout cheats as a
 * page.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Players;

namespace Brimvale.Features.PlayerScout;

public sealed class PlayerScoutInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IPlayerScoutService>().To<PlayerScoutService>().FromSubContainer(sub => sub.Bind<ScoutReader>());
        Container.Bind<ICheatPage>().To<PlayerScoutCheats>();
    }
}
