/*
 * Holds the purchase delegates and passes them the result of the connection and of purchases. Each
 * notice goes through Walk, which calls the delegates in the order of registration and catches
 * what they throw. OnPurchaseComplete also gathers their answers, which decide whether the receipt
 * counts as granted.
 */
using Zarnok.CrashReport;

namespace Zarnok.IAP;

/// <summary>Tells every registered delegate, oldest first. One that throws stops none of the others.</summary>
public sealed class PurchaseDelegateList(ZarnokLog log, CrashReportManager crashReports)
{
    const string Tag = nameof(PurchaseDelegateList);

    readonly List<IPurchaseDelegateWithInfo> _delegates = [];

    /// <summary>
    /// Duplicates are kept: a delegate added twice is told twice and has to be removed twice.
    /// </summary>
    public void Add(IPurchaseDelegateWithInfo purchaseDelegate) => _delegates.Add(purchaseDelegate);

    public void Remove(IPurchaseDelegateWithInfo purchaseDelegate) => _delegates.Remove(purchaseDelegate);

    /// <param name="only">The one delegate to tell, where the others have heard already.</param>
    public void OnInitialized(ZarnokInitializationFailureReason? failure, IPurchaseDelegateWithInfo? only = null) => Walk(only, each =>
    {
        if (failure is { } reason) each.OnInitializeFailure(reason);
        else each.OnInitializeSuccess();
    });

    /// <summary>True if any delegate granted the purchase.</summary>
    public bool OnPurchaseComplete(ProductReceivedInfo info, PurchaseValidation validation, IPurchaseDelegateWithInfo? only = null)
    {
        var isRewarded = false;
        Walk(only, each =>
        {
            // If the second of three delegates grants, the first two see IsAlreadyGranted false
            // and the third sees it true. The third is still told, but its validation is no longer
            // payable.
            if (!each.OnPurchaseComplete(info, validation with { IsAlreadyGranted = isRewarded })) return;
            isRewarded = true;
            log.LogDebug(Module.IAP, Tag, $"The purchase delegate {each.GetType().Name} marked the purchase as rewarded for the {info}");
        });
        log.LogDebug(Module.IAP, Tag, $"OnPurchaseComplete finished successfully. {info}, Rewarded: {isRewarded}");
        return isRewarded;
    }

    public void OnPurchaseFailure(ZarnokPurchaseFailureReason reason, ProductReceivedInfo info, string description)
    {
        Walk(null, each => each.OnPurchaseFailure(reason, info, description));
        log.LogDebug(Module.IAP, Tag, $"OnPurchaseFailed finished successfully. Product: {info.ProductId}, Reason: {reason}");
    }

    void Walk(IPurchaseDelegateWithInfo? only, Action<IPurchaseDelegateWithInfo> tell)
    {
        // The copy lets a delegate register or unregister others while it is being told. One added
        // meanwhile isn't told in this walk, and one removed still is.
        foreach (var each in only == null ? _delegates.ToArray() : [only])
        {
            try
            {
                tell(each);
            }
            catch (Exception failure)
            {
                // A delegate that throws in OnPurchaseComplete counts as not having granted,
                // because its answer never arrives.
                log.LogError(Module.IAP, Tag, failure.ToString());
                crashReports.LogException(failure);
            }
        }
    }
}
