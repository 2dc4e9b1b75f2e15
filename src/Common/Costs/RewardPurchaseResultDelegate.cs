/*
 * Grants through completePurchaseDelegate on every success, then either answers the waiting
 * callback or hands the rewards to the pending rewards service. The callback, its placement type
 * and the deferred flag belong together: TakeOver moves all three and Reset clears them. A
 * deferral keeps them, so that the later success is still granted under the caller's placement
 * type.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.Common.Costs;

/// <summary>Grants the rewards of a store purchase. Where no caller waits for them, they are kept to be shown later.</summary>
public sealed class RewardPurchaseResultDelegate(Func<EAnalyticsPlacementType, GrantedRewards> completePurchaseDelegate,
    string purchaseId, IPendingRewardsService pendingRewardsService) : IPurchaseResultDelegate
{
    EAnalyticsPlacementType _placementType = EAnalyticsPlacementType.auto_resolve;
    Action<RewardPurchaseResult>? _purchaseCallback;
    bool _isDeferred;

    public string PurchaseId => purchaseId;

    public string GetPurchaseId() => purchaseId;

    public void SetCallback(Action<RewardPurchaseResult>? callback, EAnalyticsPlacementType placementType) =>
        (_purchaseCallback, _placementType) = (callback, placementType);

    public void Reset()
    {
        SetCallback(null, EAnalyticsPlacementType.auto_resolve);
        _isDeferred = false;
    }

    public void TakeOver(IPurchaseResultDelegate earlier)
    {
        // Taking over from itself is skipped, because the Reset below would erase what was just
        // copied.
        if (earlier is not RewardPurchaseResultDelegate { _purchaseCallback: { } waiting } other || other == this) return;
        (_purchaseCallback, _placementType, _isDeferred) = (waiting, other._placementType, other._isDeferred);
        other.Reset();
    }

    public void HandlePurchaseSuccess()
    {
        // Has to run before Finish or Reset, which put the placement type back to auto_resolve.
        var granted = completePurchaseDelegate(_placementType);
        // After a deferral the callback is still set but has had its answer: Deferred and then
        // Success calls it once, and the rewards go to the pending ones.
        if (!_isDeferred && _purchaseCallback != null)
        {
            Finish(CreateResult(EPurchaseResult.Success, granted: granted));
            return;
        }

        pendingRewardsService.AddPendingRewards(granted.All);
        Reset();
    }

    public void HandlePurchaseDeferred()
    {
        _isDeferred = true;
        _purchaseCallback?.Invoke(CreateResult(EPurchaseResult.Deferred));
    }

    public void HandlePurchaseFailure(string errorMessage) => Finish(CreateResult(EPurchaseResult.Failure, errorMessage));
    public void HandlePurchaseAlreadyInProgress() => Finish(CreateResult(EPurchaseResult.PurchaseAlreadyInProgress));

    RewardPurchaseResult CreateResult(EPurchaseResult result, string errorMessage = "", GrantedRewards? granted = null) =>
        new(PurchaseResult.FromStore(result, purchaseId, errorMessage), (granted ??= new()).All)
        {
            // The constructor takes only the result and the message from what FromStore returns,
            // so the id has to be set again.
            PurchaseId = purchaseId,
            Granted = granted,
        };

    void Finish(RewardPurchaseResult result)
    {
        // Reset first: the callback may start the next attempt.
        var callback = _purchaseCallback;
        Reset();
        callback?.Invoke(result);
    }

    public sealed class Factory : Factory<Func<EAnalyticsPlacementType, GrantedRewards>, string, RewardPurchaseResultDelegate>;
}
