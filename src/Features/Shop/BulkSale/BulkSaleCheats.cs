/*
 * Offers a cheat page for the bazaar: a forced roll, extra diamonds, and a stress test that buys
 * sale after sale.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Currencies;
using Brimvale.Common.Shop;

namespace Brimvale.Features.BulkSale;

public sealed class BulkSaleCheats(IBulkSaleService sale, ICoinsService coins, IDiamondsService diamonds, Scheduler scheduler) : ICheatPage
{
    const int StressPasses = 1000;

    public string Title => "Shop";

    public IEnumerable<Cheat> GetCheats() =>
    [
        new CheatButton("New goods at the bazaar", sale.CreateNewBulkSaleItems),
        new CheatButton("1,000 diamonds more", () => diamonds.AddAmount(1000)),
        new CheatButton("Buy the bazaar empty 1,000 times", () => StressTest().LogFailure()),
    ];

    async Task StressTest()
    {
        for (var pass = 0; pass < StressPasses; pass++)
        {
            // The copy is needed because buying the last item rolls a new sale, which refills the
            // very list that GetBulkSaleItems returned.
            foreach (var item in sale.GetBulkSaleItems().Where(item => !item.IsPurchased()).ToList())
            {
                // The price is read and paid in just before each purchase, since the discount
                // grows with each item bought.
                if (item.GetCurrencyType() == GenericBulkSaleCurrencyType.Coins) coins.AddAmount(item.GetDiscountedPrice());
                else diamonds.AddAmount(item.GetDiscountedPrice());
                item.TryPurchase(null);
            }

            // Lets a frame pass between sales, so the game keeps running during the test.
            await scheduler.NextFrame();
        }
    }
}
