using Brimvale.Common.Currencies;
using Brimvale.Desktop.Outside;
using Brimvale.UI.Purchases;

namespace Brimvale.Outside.Tests.Purchases;

/// <summary>Buying in the whole game, through the test store's sheet.</summary>
static class Shopping
{
    public const string Diamonds = "diamonds_1";
    public const string Quiet = "quiet";

    public static long DiamondsHeld(this TestGame game) => game.Get<IDiamondsService>().GetAmount();

    public static bool ShowsSpinner(this TestGame game) => game.World.Find<IAPLoaderPanel>() != null;

    public static bool ShowsWaitingPopup(this TestGame game) => game.World.Find<UIDeferredPurchasePanel>() != null;

    public static List<EReceiptState> Receipts(this TestGame game) => [.. game.Get<ReceiptBook>().All.Select(receipt => receipt.State)];

    /// <param name="choice">The button of the sheet, if one is to be pressed.</param>
    public static void Buy(this TestGame game, string product, string? choice = null)
    {
        game.Get<PlainGoods>().Buy(product);
        if (choice != null) game.Player.PressWhenReady(choice);
    }

    /// <summary>Saves are written on another thread, so this wait is bounded by the wall clock.</summary>
    public static void WaitFor(this TestGame game, Func<bool> condition) => game.World.RunUntil(game.World.Scheduler.Until(condition));
}
