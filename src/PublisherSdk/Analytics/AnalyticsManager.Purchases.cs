namespace Zarnok.Analytics;

// What the purchase module reports.
public sealed partial class AnalyticsManager
{
    public event Action? OnIapInitializationStarted;

    /// <summary>Carries why the store could not be reached; none when it could.</summary>
    public event Action<string?>? OnIapInitialization;

    public event Action<IIAPCommonInfo>? OnPurchaseStarted, OnPurchaseProcessing, OnPurchaseValidated;
    public event Action<IIAPFailedInfo>? OnPurchaseFailed, OnPurchaseServerError;
    public event Action<IIAPRewardedInfo>? OnPurchaseRewarded;

    /// <summary>Revenue: a purchase that was granted and is not a restored one.</summary>
    public event Action<IIAPCommonInfo>? OnTrackPurchaseEvent;

    public void TrackIapInitializationStarted() => OnIapInitializationStarted?.Invoke();
    public void TrackIapInitialization(string? failureReason) => OnIapInitialization?.Invoke(failureReason);
    public void TrackPurchaseStarted(IIAPCommonInfo info) => OnPurchaseStarted?.Invoke(info);
    public void TrackPurchaseProcessing(IIAPCommonInfo info) => OnPurchaseProcessing?.Invoke(info);
    public void TrackPurchaseValidated(IIAPCommonInfo info) => OnPurchaseValidated?.Invoke(info);
    public void TrackPurchaseServerError(IIAPFailedInfo info) => OnPurchaseServerError?.Invoke(info);
    public void TrackPurchaseFailed(IIAPFailedInfo info) => OnPurchaseFailed?.Invoke(info);

    public void TrackPurchaseRewarded(IIAPRewardedInfo info)
    {
        OnPurchaseRewarded?.Invoke(info);
        if (info.PurchaseRestored != true) OnTrackPurchaseEvent?.Invoke(info);
    }
}
