/*
 * Settles one product's store purchase: a success runs the granting action first, and every
 * outcome then goes through Report to the waiting callback. The callback lasts for a single
 * report, so it has to be set again for each attempt. After a deferral it is gone, and a later
 * success still grants but tells nobody.
 */
using Brimvale.Engine.Injection;

namespace Brimvale.Common.Costs;

/// <summary>Grants a store purchase, even when nobody waits for it any more, and tells the caller of each attempt once.</summary>
public sealed class PurchaseResultDelegate(Action? completePurchaseDelegate, string purchaseId) : IPurchaseResultDelegate
{
    Action<PurchaseResult>? _purchaseCallback;
    /// <summary>
    /// Outlives Reset, so it runs on each failure until it is replaced; TakeOver leaves it with the
    /// earlier seller.
    /// </summary>
    Action? _purchaseFailedDelegate;

    public string PurchaseId => purchaseId;

    public string GetPurchaseId() => purchaseId;
    public void SetCallback(Action<PurchaseResult>? callback) => _purchaseCallback = callback;
    public void SetFailureDelegate(Action? failureDelegate) => _purchaseFailedDelegate = failureDelegate;
    public void Reset() => _purchaseCallback = null;

    public void TakeOver(IPurchaseResultDelegate earlier)
    {
        // Without a waiting callback in the earlier seller, the own one stays. Taking over from
        // itself is skipped, because the Reset below would erase the callback just set.
        if (earlier is not PurchaseResultDelegate { _purchaseCallback: { } waiting } other || other == this) return;
        _purchaseCallback = waiting;
        other.Reset();
    }

    public void HandlePurchaseSuccess()
    {
        completePurchaseDelegate?.Invoke();
        Report(EPurchaseResult.Success);
    }

    public void HandlePurchaseFailure(string errorMessage)
    {
        _purchaseFailedDelegate?.Invoke();
        Report(EPurchaseResult.Failure, errorMessage);
    }

    public void HandlePurchaseDeferred() => Report(EPurchaseResult.Deferred);
    public void HandlePurchaseAlreadyInProgress() => Report(EPurchaseResult.PurchaseAlreadyInProgress);

    void Report(EPurchaseResult result, string errorMessage = "")
    {
        // Reset first: the callback may start the next attempt.
        var callback = _purchaseCallback;
        Reset();
        callback?.Invoke(PurchaseResult.FromStore(result, purchaseId, errorMessage));
    }

    public sealed class Factory : Factory<Action, string, PurchaseResultDelegate>;
}
