/*
 * Binds the mine's services, their saved data and definitions, and the cheat page. The grid's data
 * and repository sit in the service's own sub-container.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Mining;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Mining;

public sealed class MiningInstaller : Installer
{
    public override void InstallBindings()
    {
        // Outside both services, since the grid's repository marks the tools' document too.
        Container.Bind<MiningToolsRepository>().FromSubContainer(sub => sub.Bind<MiningToolsData>());
        // Bound outside the service as well, since the cheat page takes it too.
        Container.Bind<MiningConfig>().FromDefinition();

        Container.Bind<IMiningService>().To<MiningService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<MiningData>();
            sub.Bind<MiningRepository>();
        });
        Container.Bind<IMiningToolsService>().To<MiningToolsService>().Eager()
            .FromSubContainer(sub => sub.Bind<MiningToolsConfig>().FromDefinition());
        Container.Bind<ICheatPage>().To<MiningCheats>();
    }
}
