/*
 * Binds each of the four pet currency services to its interface, eagerly and without a
 * sub-container, because each builds its own repository from IDataHandler.
 */
using Brimvale.Common.Pets;

namespace Brimvale.Features.PetCurrencies;

public sealed class PetCurrenciesInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IPetEggsService>().To<PetEggsService>().Eager();
        Container.Bind<IPetFoodService>().To<PetFoodService>().Eager();
        Container.Bind<ISpiritStonesService>().To<SpiritStonesService>().Eager();
        Container.Bind<IEverStonesService>().To<EverStonesService>().Eager();
    }
}
