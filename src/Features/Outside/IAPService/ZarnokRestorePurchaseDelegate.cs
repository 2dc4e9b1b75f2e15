/*
 * Gathers restored products between a restore request and its answer. AddRestorePurchaseAttempt
 * sets the callback and clears the list, OnPurchaseComplete adds bodies as the store sends them,
 * and the SDK's completion either reports failure at once or waits a few seconds before handing
 * over the list.
 */
using Zarnok.IAP;
using GameRestoreResult = Brimvale.Common.Purchases.RestorePurchasesResult;

namespace Brimvale.Features.IAP;

/// <summary>Collects the products that the store hands over again during a restore.</summary>
public sealed class ZarnokRestorePurchaseDelegate(string productIdPrefix, Scheduler scheduler) : PurchaseDelegateBase, IDisposable
{
    /// <summary>A store may go on sending purchases after it has said that it is done.</summary>
    const float ArrivalSeconds = 5;

    readonly List<string> _restoredProductIds = [];
    Action<GameRestoreResult>? _callback;

    public void AddRestorePurchaseAttempt(Action<GameRestoreResult> callback)
    {
        // There is one slot, so a new attempt replaces the callback of the one before.
        _callback = callback;
        _restoredProductIds.Clear();
    }

    public override bool OnPurchaseComplete(ProductReceivedInfo productReceivedInfo, PurchaseValidation purchaseValidation)
    {
        if (purchaseValidation.isRestorationPurchase != true) return false;
        // The extra one skips the separator: with the prefix "abc", the id "abc.gem" has its body
        // start at 4, giving "gem".
        var (id, bodyStart) = (productReceivedInfo.ProductId, productIdPrefix.Length + 1);
        if (id.Length > bodyStart) _restoredProductIds.Add(id[bodyStart..]);
        return true;
    }

    public void OnRestorePurchasesCompleted(RestorePurchasesResult result)
    {
        if (result == RestorePurchasesResult.SuccessRestorationProcess) WaitForPurchasesToArrive().LogFailure();
        else _callback?.Invoke(new GameRestoreResult(false, "Restore purchases failed", []));
    }

    /// <summary>
    /// A wait still running then ends without calling anyone.
    /// </summary>
    public void Dispose() => _callback = null;

    async Task WaitForPurchasesToArrive()
    {
        await scheduler.RealDelay(ArrivalSeconds);
        // A copy, so that clearing the list for the next attempt leaves this result intact.
        _callback?.Invoke(new GameRestoreResult(true, "Restore purchases successful", [.. _restoredProductIds]));
    }
}
