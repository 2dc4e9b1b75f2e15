using Zarnok.Live.Offers;

namespace Zarnok.Live.Core;

/// <summary>One purchase: it collects the price, has the rewards granted, and completes once.</summary>
public sealed class Transaction : IDisposable
{
    readonly LiveContext _context;
    readonly IPayment _payment;

    public Transaction(LiveContext context, TransactionReceipt receipt)
    {
        _context = context;
        _payment = context.Purchases.Create(receipt.price) ?? throw new ArgumentException("Purchase is null");
        _payment.stateChanged += OnPaymentStateChanged;
        Receipt = receipt;
    }

    public Transaction(LiveContext context, string purchaseId, IPrice? price, Reward? reward)
        : this(context, new TransactionReceipt { purchaseId = purchaseId, price = price, rewards = reward?.items })
    {
    }

    public event Func<Transaction, bool>? rewardingFunc;
    public event Action<Transaction, bool>? transactionCompleted;

    public TransactionReceipt Receipt { get; }
    public ItemToQuantity[]? Rewards => Receipt.rewards;
    public bool IsSuccess { get; private set; }

    /// <summary>The price has been collected, whatever became of the rewards.</summary>
    public bool IsPaid { get; private set; }

    public void Start() => _payment.Start();

    /// <summary>The store has confirmed the payment.</summary>
    public void ValidatePayment() => _payment.SetState(PaymentState.Paid);

    public void Fail() => _payment.SetState(PaymentState.Failed);

    public void Dispose()
    {
        _payment.stateChanged -= OnPaymentStateChanged;
        rewardingFunc = null;
        transactionCompleted = null;
    }

    void OnPaymentStateChanged(PaymentState state)
    {
        if (state is PaymentState.Failed or PaymentState.Rewarded) CompleteTransaction(state == PaymentState.Rewarded);
        if (state != PaymentState.Paid) return;
        IsPaid = true;
        _payment.SetState(Grant() ? PaymentState.Rewarded : PaymentState.Failed);
    }

    bool Grant()
    {
        try
        {
            return rewardingFunc != null && ResolveRewards() && rewardingFunc(this);
        }
        catch (Exception failure)
        {
            return Refuse($" with exception: {failure.Message}");
        }
    }

    // A receipt may come from a file, so its items are never taken as they are written.
    bool ResolveRewards()
    {
        if (Rewards is null) return Refuse(": No rewards to process");
        foreach (var (index, line) in Rewards.Index())
        {
            if (line is null) return Refuse($": Null reward at index {index}");
            if (_context.FeatureClient?.GetItemById(line.itemId) is not { IsValid: true } item)
                return Refuse($": Invalid or unnamed item {line.itemId}");
            line.item = item;
        }
        return true;
    }

    bool Refuse(string reason)
    {
        _context.Log.Error($"Transaction Rewarding Failed{reason}");
        return false;
    }

    void CompleteTransaction(bool success)
    {
        IsSuccess = success;
        _context.Log.CallEach(transactionCompleted, subscriber => subscriber(this, success));
        Dispose();
    }
}
