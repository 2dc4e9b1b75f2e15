using Newtonsoft.Json;
using Zarnok.Live.Offers;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Core;

/// <summary>The purchases under way. Their receipts are kept in a file, so that one that a restart interrupts is still rewarded.</summary>
public sealed class TransactionRegistry(LiveContext context)
{
    const string _cacheFileName = "kestrova_local_transactions.json";

    readonly CacheSystem _cache = new(context, _cacheFileName);
    readonly List<Transaction> _onGoingTransactions = [];

    // Those that nobody has started in this run; they wait for the store, or for the player to ask again.
    readonly HashSet<Transaction> _relaunched = [];
    Func<Transaction, bool>? _rewardingFunc;

    public event Action<TransactionReceipt, bool>? transactionCompleted;

    TransactionReceipts Receipts => field ??= Load();

    public void Initialize(Func<Transaction, bool> rewardingFunc)
    {
        _rewardingFunc = rewardingFunc;
        Receipts.pendingTransactions.RemoveAll(receipt => receipt.price is null);
        foreach (var receipt in Receipts.pendingTransactions)
        {
            if (!_onGoingTransactions.Exists(known => known.Receipt.uuid == receipt.uuid)) Relaunch(receipt);
        }
    }

    /// <summary>Takes the place of an earlier, unfinished purchase of the same thing; what was paid for that isn't asked again.</summary>
    public void Start(Transaction transaction)
    {
        var receipt = transaction.Receipt;
        var earlier = _onGoingTransactions.Find(other => CanBeReplaced(other) && IsSamePurchase(other.Receipt, receipt));
        if (earlier != null) Retire(earlier);
        AddPending(transaction);

        // Whether money was paid is for the store to say, which hands over an open receipt when its product is asked for again.
        if (earlier?.Receipt is { isOwed: true, price: not RealCurrencyPrice }) transaction.ValidatePayment();
        else transaction.Start();
    }

    public void Restore(Transaction transaction)
    {
        AddPending(transaction);
        transaction.ValidatePayment();
    }

    public void AddPending(Transaction transaction, bool addToCache = true)
    {
        transaction.rewardingFunc += paid => _rewardingFunc?.Invoke(paid) ?? false;
        transaction.transactionCompleted += OnTransactionCompleted;
        _onGoingTransactions.Add(transaction);
        if (!addToCache) return;
        Receipts.Add(transaction.Receipt);
        Save();
    }

    public Transaction? GetTransactionByPurchaseId(string? purchaseId) =>
        _onGoingTransactions.Find(transaction => transaction.Receipt.purchaseId == purchaseId);

    public Transaction? GetTransactionBySKU(string? productId) =>
        _onGoingTransactions.Find(transaction => transaction.Receipt.price is RealCurrencyPrice price && price.productId == productId);

    static bool IsSamePurchase(TransactionReceipt one, TransactionReceipt other) =>
        one.purchaseId == other.purchaseId && $"{one.price}" == $"{other.price}" && one.rewards is [] == other.rewards is [];

    // The store takes one payment for two orders of a product, and that must not go to an order whose rewards are no longer shown.
    bool CanBeReplaced(Transaction order) => _relaunched.Contains(order) || order is { IsPaid: false, Receipt.price: RealCurrencyPrice };

    void Relaunch(TransactionReceipt receipt)
    {
        var transaction = new Transaction(context, receipt);
        _relaunched.Add(transaction);
        AddPending(transaction, addToCache: false);
    }

    void Retire(Transaction transaction)
    {
        Forget(transaction);
        Receipts.Archive(transaction.Receipt);
        transaction.Dispose();
    }

    void Forget(Transaction transaction)
    {
        _onGoingTransactions.Remove(transaction);
        _relaunched.Remove(transaction);
    }

    void OnTransactionCompleted(Transaction transaction, bool success)
    {
        var receipt = transaction.Receipt;
        Forget(transaction);
        receipt.isOwed = !success && transaction.IsPaid && receipt.price is not FreePrice;
        if (receipt.isOwed) Relaunch(receipt);
        else Receipts.Archive(receipt);
        Save();
        context.Log.CallEach(transactionCompleted, subscriber => subscriber(receipt, success));
    }

    void Save() => _cache.UpdateCacheIfNeeded(JsonConvert.SerializeObject(Receipts));

    TransactionReceipts Load()
    {
        try
        {
            return _cache.ReadCache() is { Length: > 0 } text ? LiveJson.Read<TransactionReceipts>(text) : new();
        }
        catch (JsonException failure)
        {
            context.Log.Error($"Error deserializing transaction receipts: {failure.Message}");
            return new();
        }
    }
}
