/*
 * Opens the coins shop panel straight through the panel service, without pressing any button.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.PanelService;

namespace Brimvale.Screens.Tests.Tours;

public sealed class CoinsShelfTour : Tour
{
    public override Stop[] Stops => [new("shelf", Before: game => game.Get<IPanelService>().Open<ICoinsShopPanel>())];
}
