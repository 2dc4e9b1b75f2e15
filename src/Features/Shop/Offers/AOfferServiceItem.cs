using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Offers;

/// <summary>
/// What all of the game's own offers share: a price in the store, and rewards that are granted when it is paid. The store knows an item
/// from the moment it is made, valid or not, so that a payment which comes after the offer's end still finds it.
/// </summary>
public abstract class AOfferServiceItem<TConfig> : IOfferServiceItem, IPurchaseResultDelegate where TConfig : IOfferConfig
{
    readonly RewardPurchaseResultDelegate _receiver;
    readonly IAPCost _cost;
    readonly IIAPService _store;
    readonly ILog _log;
    bool _isDeferred;

    protected AOfferServiceItem(TConfig config, string purchaseId, OfferTill till)
    {
        (Config, _log, _store) = (config, till.Log, till.Store);
        _receiver = till.Receivers.Create(ClaimRewards, purchaseId);
        _cost = till.Store.CreateCost(config.GetIAPProductDefinition(), this);
    }

    protected TConfig Config { get; }

    public abstract List<IReward> GetRewards();

    public virtual bool IsValid() => GetRewards().CanAllBeGiven();

    public virtual string GetAnalyticsOfferName() => Config.GetAnalyticsOfferName();

    public float GetFallbackPrice() => Config.GetIAPProductDefinition().GetFallbackPrice();

    public string GetProductIdBody() => Config.GetIAPProductDefinition().GetProductIdBody();

    public float GetFullPrice() => Config.GetNoDiscountPrice();

    public ICostInfo GetCostInfo() => GetInternalCost();

    public void TryPurchase(Action<RewardPurchaseResult>? callback, OfferAnalyticsData offerAnalyticsData)
    {
        _receiver.SetCallback(callback, offerAnalyticsData.PlacementType);

        // A popup may still show an offer whose deferred purchase has arrived meanwhile, or that another device has bought.
        if (IsBought())
        {
            _receiver.HandlePurchaseFailure("This offer has been bought already.");
            return;
        }

        OnPurchaseRunning(true);
        GetInternalCost().StartPurchase(offerAnalyticsData);
    }

    public void SetPurchaseDeferred(bool isDeferred) => _isDeferred = isDeferred;

    public bool IsPurchaseDeferred() => _isDeferred;

    public string GetPurchaseId() => _receiver.PurchaseId;

    public string GetPendingPurchaseId() => GetPurchaseId();

    public void OfferShownCallback() { }

    public void OfferClickedCallback() { }

    public void OfferClosedCallback() { }

    public virtual void TakeOver(IPurchaseResultDelegate earlier)
    {
        if (earlier is AOfferServiceItem<TConfig> other) _receiver.TakeOver(other._receiver);
    }

    public void HandlePurchaseSuccess() => EndPurchase(_receiver.HandlePurchaseSuccess);

    public void HandlePurchaseFailure(string errorMessage) => EndPurchase(() => _receiver.HandlePurchaseFailure(errorMessage));

    public void HandlePurchaseDeferred()
    {
        _isDeferred = true;
        _receiver.HandlePurchaseDeferred();
    }

    // The store may be busy with another offer of the same product, and will never answer for this one.
    public void HandlePurchaseAlreadyInProgress()
    {
        if (!_store.IsPurchaseInFlight(GetPurchaseId())) OnPurchaseRunning(false);
        _receiver.HandlePurchaseAlreadyInProgress();
    }

    protected virtual bool IsBought() => GetRewards().Exists(reward => reward?.IsClaimed() == true);

    protected virtual IAPCost GetInternalCost() => _cost;

    protected virtual void OnPurchaseRunning(bool isRunning) { }

    /// <summary>The rewards have been granted; the buyer hears of it next.</summary>
    protected virtual void OnPurchased() { }

    void EndPurchase(Action tellBuyer)
    {
        _isDeferred = false;
        OnPurchaseRunning(false);
        tellBuyer();
    }

    GrantedRewards ClaimRewards(EAnalyticsPlacementType placementType)
    {
        GrantedRewards granted = new();

        // All of them are paid for, so one that fails must not hold back the others.
        foreach (var reward in GetRewards().OfType<IReward>().ToList())
            _log.Guard(() => granted.Add(reward, reward.Claim(placementType, EAnalyticsRewardSourceType.iap)));
        OnPurchased();
        return granted;
    }
}
