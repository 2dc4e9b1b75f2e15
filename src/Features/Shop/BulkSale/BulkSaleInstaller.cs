/*
 * Binds the bazaar, with its save data, repository and goods in a sub-container of the service,
 * while the config and the cheats are bound in the main container.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Shop;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.BulkSale;

public sealed class BulkSaleInstaller : Installer
{
    public override void InstallBindings()
    {
        // Live offers multiply their jokers by the same table.
        Container.Bind<BulkSaleConfigContainer>().FromDefinition();
        // Reaches the sale through IBulkSaleService only, as the sub-container's parts aren't
        // bound here.
        Container.Bind<ICheatPage>().To<BulkSaleCheats>();
        Container.Bind<IBulkSaleService>().To<BulkSaleService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<RevampBulkSaleData>();
            sub.Bind<BulkSaleRepository>();
            sub.Bind<BulkSaleGoods>();
        });
    }
}
