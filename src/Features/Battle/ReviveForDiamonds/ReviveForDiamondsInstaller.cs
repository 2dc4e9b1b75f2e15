/*
 * Binds the revive service eagerly, and gives it a sub-container with the prices, the saved data
 * and the repository that it is built from.
 */
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.ReviveForDiamonds;

public sealed class ReviveForDiamondsInstaller : Installer
{
    public override void InstallBindings() =>
        Container.Bind<IReviveForDiamondsService>().To<ReviveForDiamondsService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<ReviveForDiamondsPrices>().FromDefinition();
            sub.Bind<ReviveForDiamondsData>();
            sub.Bind<ReviveForDiamondsRepository>();
        });
}
