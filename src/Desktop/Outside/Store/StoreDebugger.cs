/*
 * Draws a debugger page whose buttons buy from PlainGoods, whose toggles set the TestStore's
 * switches directly, and whose foldout lists receipts from the ReceiptBook; without goods the buy
 * buttons are left out.
 */
using Zarnok.Debugging;

namespace Brimvale.Desktop.Outside;

/// <summary>Buys plain goods, makes the test store misbehave, and lists its receipts.</summary>
public sealed class StoreDebugger(TestStore store, ReceiptBook book, Debugger debugger, PlainGoods? goods = null) : CustomDebugger
{
    const int ReceiptsShown = 30;

    public override bool ReSetupScreenOnShown => true;
    public override string Picture => "icon-shop";

    public override string GetTitle() => "Store";
    public override int GetOrderIndex() => 210;

    public override void SetupScreen(Screen screen)
    {
        foreach (var (body, label) in goods?.Products ?? [])
        {
            screen.Button($"Buy {label}", () =>
            {
                debugger.TryClose();
                // Goods cannot be null here, since the loop has no products without them.
                goods!.Buy(body);
            });
        }

        screen.Toggle("Next purchase declined", store.DeclinesNextPurchase, isOn => store.DeclinesNextPurchase = isOn);
        screen.Toggle("Store down", store.IsDown, isOn => store.IsDown = isOn);
        screen.Toggle("Quit right after paying", store.QuitsRightAfterPaying, isOn => store.QuitsRightAfterPaying = isOn);

        screen.OpenFoldout($"Receipts ({book.All.Count})");
        // The book appends what it writes, so reversing puts the latest change on top: of 45
        // receipts, the 30 last written are shown.
        foreach (var receipt in book.All.Reverse().Take(ReceiptsShown))
            screen.RowLabel(receipt.Product, receipt.State.ToString(), receipt.Time.ToString("u"));
        screen.CloseFoldout();
    }
}
