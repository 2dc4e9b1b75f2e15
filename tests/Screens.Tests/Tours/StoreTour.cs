/*
 * Shows the store's sheet, the wait for a payment, restored purchases and the break that stands
 * for a video. Purchase and video are started by calling their services.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.PanelService;
using Brimvale.Common.Purchases;
using Brimvale.Desktop.Outside;

namespace Brimvale.Screens.Tests.Tours;

public sealed class StoreTour : Tour
{
    public override Stop[] Stops =>
    [
        new("store-sheet", Before: game => game.Get<PlainGoods>().Buy("diamonds_1")),
        new("store-waiting", "later", Seconds: 7),
        new("store-restored", Before: game => ShowRestored(game, "quiet", "road_fund_1", "nest_fund_1", "den_fund_1")),
        new("break", Before: game => game.Get<IAdsService>().ShowRewardedVideo(null, ERewardedVideoTag.FreeCoins)),
    ];

    /// <summary>
    /// Waits for "close" and presses it, then runs a second, so that the list of restored products
    /// isn't opened over the waiting panel.
    /// </summary>
    static void ShowRestored(TestGame game, params string[] products)
    {
        game.Player.PressWhenReady("close");
        game.World.Run(1);
        game.Get<IPanelService>().Open<IRestorePurchasesPanel>(new RestorePurchasesPanelData(products));
    }
}
