/*
 * Joins the fixed definition of a cosmetic with its saved state and carries out the unlocking.
 * Construct prepares a cost only for the diamond and store conditions; where a cost is null, the
 * matching TryUnlock method reports a failure. Both ways of paying end in SetUnlocked, which
 * writes the state and tells the listeners. A diamond purchase gets there through its result
 * callback, a store purchase through the delegate made in Construct.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Customization;

namespace Brimvale.Features.Customization;

public abstract class BaseCustomizationItem(
    ICustomizationDefinition definition, int displayOrder, UnlockableCustomizationRepositoryItem repositoryItem)
    : ICustomizationItem, IDisposable
{
    const string AlreadyUnlocked = "This item is already unlocked.";

    Cost? _diamondsUnlockCost;
    IAPCost? _iapUnlockCost;
    PurchaseResultDelegate? _iapPurchaseResultDelegate;

    public event Action? OnUnlockedChanged;
    public event Action? OnIsNewChanged;

    public ICustomizationDefinition BaseDefinition => definition;
    public int DisplayOrder => displayOrder;
    public bool IsUnlocked => repositoryItem.IsUnlocked;
    /// <summary>
    /// The saved mark alone isn't enough: a locked item is not shown as new, nor is one that
    /// everybody has.
    /// </summary>
    public bool IsNew => IsUnlocked && repositoryItem.IsNew && !IsFree;
    public ICostInfo? DiamondsUnlockCost => _diamondsUnlockCost;
    public ICostInfo? IAPUnlockCost => _iapUnlockCost;

    /// <summary>Everybody has it from the start.</summary>
    public bool IsFree => definition.UnlockCondition == CustomizationUnlockCondition.UnlockedInitially;

    void Construct(IDiamondsService diamonds, IIAPService store, PurchaseResultDelegate.Factory delegates)
    {
        if (definition.UnlockCondition == CustomizationUnlockCondition.Diamonds)
        {
            _diamondsUnlockCost = diamonds.CreateCost(definition.UnlockDiamondsCost);
        }
        else if (definition.UnlockCondition == CustomizationUnlockCondition.IAP)
        {
            // It listens from now on, so that a purchase that was pending at the last quit still arrives.
            _iapPurchaseResultDelegate = delegates.Create(() => SetUnlocked(true), definition.GetDefinitionId());
            // The product can't be null here, since BaseCustomizationDefinition refuses the IAP
            // condition without one when it loads.
            _iapUnlockCost = store.CreateCost(definition.UnlockIAPProduct!, _iapPurchaseResultDelegate);
        }
    }

    public void SetIsNew(bool isNew)
    {
        // A locked item stays marked as new whatever is asked, so that it counts as new once
        // unlocked: SetIsNew(false) writes true while it is locked and false afterwards.
        repositoryItem.SetIsNew(!IsUnlocked || isNew);
        OnIsNewChanged?.Invoke();
    }

    public void SetUnlocked(bool unlocked)
    {
        // An unlock that arrives twice ends here. Without this check it would mark an item as new
        // again that the player has already seen.
        if (unlocked == IsUnlocked) return;
        repositoryItem.SetUnlocked(unlocked);
        // Comes before the event, so a listener that reads IsNew there gets the new value.
        if (unlocked) repositoryItem.SetIsNew(true);
        OnUnlockedChanged?.Invoke();
    }

    /// <summary>Tells the listeners that another save lies behind it now.</summary>
    public void UpdateFromData()
    {
        OnUnlockedChanged?.Invoke();
        OnIsNewChanged?.Invoke();
    }

    public void TryUnlockForDiamonds(Action<PurchaseResult>? callback, EAnalyticsPlacementType placementType)
    {
        // The item's state is looked at before the cost, so an owned item is reported as already
        // unlocked even if diamonds could never buy it.
        if (IsUnlocked || _diamondsUnlockCost == null)
        {
            callback?.Invoke(new(EPurchaseResult.Failure, IsUnlocked ? AlreadyUnlocked : "This item cannot be unlocked with diamonds."));
            return;
        }
        _diamondsUnlockCost.TryPurchase(result =>
        {
            // Unlocks before the callback, so the caller finds the item already unlocked. After a
            // failed purchase only the callback runs.
            if (result.HasSucceeded) SetUnlocked(true);
            callback?.Invoke(result);
        }, placementType);
    }

    public void TryUnlockForIAP(Action<PurchaseResult>? callback, OfferAnalyticsData shown)
    {
        if (IsUnlocked || _iapUnlockCost == null)
        {
            callback?.Invoke(new(EPurchaseResult.Failure, IsUnlocked ? AlreadyUnlocked : "This item cannot be unlocked with IAP."));
            return;
        }
        // Set before the purchase starts, so that the result finds it. The callback only informs
        // the caller; the unlocking hangs on the action given to the delegate in Construct. The
        // delegate exists here because it is created together with the cost.
        _iapPurchaseResultDelegate!.SetCallback(callback);
        _iapUnlockCost.StartPurchase(shown);
    }

    public OfferAnalyticsData GetOfferDataForIAPPlacement(EAnalyticsPlacementType placementType)
    {
        // Throws where the TryUnlock methods report a failure, so callers check first that
        // IAPUnlockCost is not null.
        var cost = _iapUnlockCost ?? throw new InvalidOperationException($"The store doesn't sell '{definition.GetDefinitionId()}'.");
        var product = cost.GetProductDefinition();
        return new(definition.GetDefinitionId(), placementType, cost.GetAmount(), product.GetFallbackPrice(), product.GetProductIdBody(),
            null, null, null);
    }

    /// <summary>
    /// Only items sold in the store hold something to release; for the others this does nothing.
    /// </summary>
    public void Dispose() => _iapUnlockCost?.Dispose();
}
