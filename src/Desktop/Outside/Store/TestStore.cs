/*
 * Plays a shop whose purchases are receipts in a ReceiptBook. Purchase either refuses or opens a
 * sheet; the player's choice goes to Order, which writes the receipt before Announce raises Paid.
 * A receipt moves from Waiting to Paid, and from there to Finished through Finish or to Returned
 * through ReturnUnclaimed. Connect settles what earlier runs left waiting, so it belongs before
 * any purchase. The open sheet and the three debugger switches live in memory; the receipts are
 * what lasts.
 */
using Brimvale.Engine;
using Brimvale.Engine.Scenes;
using Brimvale.Engine.Templates;
using Zarnok.IAP;

namespace Brimvale.Desktop.Outside;

/// <summary>A store in which no money moves. It sells what is configured, at the fallback prices, and needs no server.</summary>
public sealed class TestStore(
    ReceiptBook book, IProductCatalog catalog, TestStoreConfig config, SceneLoader scenes, ContentCatalog content, World world,
    TimeProvider? time = null) : IStore
{
    TestStoreSheet? _sheet;

    public event Action<StoreReceipt>? Paid;
    public event Action<string, ZarnokPurchaseFailureReason, string>? Failed;

    /// <summary>The debugger's switches, for playing a store that misbehaves.</summary>
    public bool IsDown { get; set; }
    public bool DeclinesNextPurchase { get; set; }
    public bool QuitsRightAfterPaying { get; set; }

    DateTimeOffset Now => (time ?? TimeProvider.System).GetUtcNow();

    public void Connect(Action<ZarnokInitializationFailureReason?> onDone)
    {
        try
        {
            // The delay that would have paid these ended with the earlier run, so they count as
            // paid now. In returns a list of its own, which lets Put change the book during the
            // loop.
            foreach (var receipt in In(EReceiptState.Waiting)) Put(receipt, EReceiptState.Paid);
        }
        catch (IOException failure)
        {
            // Selling on would write over receipts that are only out of reach.
            world.Log.Error($"[TestStore] The receipts could not be read: {failure.Message}");
            onDone(ZarnokInitializationFailureReason.PurchasingUnavailable);
            return;
        }
        // An open sheet is cancelled on quitting, so its purchase ends as UserCancelled instead of
        // without an answer.
        world.Application.Quitting += () => _sheet?.BUTTON_Cancel();
        onDone(null);
    }

    public StorePrice? GetPrice(string productId) => catalog.Find(productId) is { } product
        ? new StorePrice(Math.Round(product.UsdPrice, 2), "USD", "$" + product.UsdPrice.ToString("0.00"))
        : null;

    public void Purchase(string productId)
    {
        var product = catalog.Find(productId);
        if (IsDown) Refuse(productId, ZarnokPurchaseFailureReason.PurchasingUnavailable, "The store is down.");
        else if (product == null) Refuse(productId, ZarnokPurchaseFailureReason.ProductUnavailable, "Not for sale.");
        else if (_sheet != null) Refuse(productId, ZarnokPurchaseFailureReason.ExistingPurchasePending, "The sheet is open already.");
        else if (!In(EReceiptState.Waiting).Exists(receipt => receipt.Product == productId)) Ask(product);
    }

    public IReadOnlyList<StoreReceipt> GetOpenReceipts() => In(EReceiptState.Paid).ConvertAll(receipt => receipt.ForSdk());

    public bool Confirms(StoreReceipt receipt) => GetOpenReceipts().Contains(receipt);

    public void Finish(StoreReceipt receipt)
    {
        // A receipt that is not in the Paid state is passed over, so finishing twice changes
        // nothing.
        if (In(EReceiptState.Paid).Find(open => open.ForSdk() == receipt) is { } paid) Put(paid, EReceiptState.Finished);
    }

    /// <summary>
    /// Null means that the store cannot answer, an empty list that nothing is owned. Of several
    /// receipts for one product the earliest in the book is given.
    /// </summary>
    public IReadOnlyList<StoreReceipt>? GetOwned() => IsDown
        ? null
        : [.. In(EReceiptState.Finished).Where(kept => kept.IsForGood).DistinctBy(kept => kept.Product).Select(kept => kept.ForSdk())];

    /// <summary>Tears up one receipt that has found no taker for too long. Only for when the sellers have had their chance.</summary>
    public Receipt? ReturnUnclaimed() =>
        In(EReceiptState.Paid).Find(receipt => (Now - receipt.Time).TotalDays >= config.ReturnUnclaimedAfterDays) is { } unclaimed
        && Put(unclaimed, EReceiptState.Returned)
            ? unclaimed
            : null;

    List<Receipt> In(EReceiptState state) => [.. book.All.Where(receipt => receipt.State == state)];

    /// <summary>
    /// Time restarts with each change of state, so the days before a return count from the payment,
    /// not from the order. False means the disk refused and the old state stands.
    /// </summary>
    bool Put(Receipt receipt, EReceiptState state) => book.Write(receipt with { State = state, Time = Now });

    /// <summary>
    /// Goes through world.Post, unlike the failures after the sheet, which are raised directly.
    /// </summary>
    void Refuse(string productId, ZarnokPurchaseFailureReason reason, string description) =>
        world.Post(() => Failed?.Invoke(productId, reason, description));

    void Ask(ConfiguredProduct product)
    {
        // GetOwned is not null here, because Purchase has already turned away a store that is
        // down.
        var isOwned = GetOwned()!.Any(receipt => receipt.ProductId == product.ProductId);
        _sheet = scenes.Innermost.Instantiate<TestStoreSheet>(content.Template("test-store-sheet"));
        _sheet.Show(product.Name, GetPrice(product.ProductId)!.Text, isOwned, choice =>
        {
            // Cleared before the outcome is raised, so that a handler of Paid or Failed may start
            // another purchase without being told that a sheet is open.
            _sheet = null;
            if (choice is { } state) Order(product, state);
            else Failed?.Invoke(product.ProductId, ZarnokPurchaseFailureReason.UserCancelled, "The purchase was cancelled.");
        });
    }

    void Order(ConfiguredProduct product, EReceiptState state)
    {
        var isForGood = product.ProductType != ProductType.Consumable;
        var receipt = new Receipt(Guid.NewGuid().ToString("N"), product.ProductId, Now, state, isForGood);
        // Checked before the write, so a declined purchase leaves no receipt. The switch works
        // once and then resets itself.
        if (DeclinesNextPurchase)
        {
            DeclinesNextPurchase = false;
            Failed?.Invoke(product.ProductId, ZarnokPurchaseFailureReason.PaymentDeclined, "The payment was declined.");
        }
        else if (!book.Write(receipt)) Failed?.Invoke(product.ProductId, ZarnokPurchaseFailureReason.Unknown, "The disk refused.");
        else if (state == EReceiptState.Waiting) PayLater(receipt).LogFailure();
        else Announce(receipt);
    }

    async Task PayLater(Receipt receipt)
    {
        // Waits the full delay again after each refused write, and goes on only when the payment
        // is in the book.
        do await world.Scheduler.RealDelay(config.PayLaterSeconds);
        while (!Put(receipt, EReceiptState.Paid));
        Announce(receipt);
    }

    void Announce(Receipt receipt)
    {
        // The receipt is already written as Paid, so after this quit GetOpenReceipts still offers
        // it in the next run.
        if (QuitsRightAfterPaying) world.Application.Quit();
        else Paid?.Invoke(receipt.ForSdk());
    }
}
