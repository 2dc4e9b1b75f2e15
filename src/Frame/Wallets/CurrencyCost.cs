using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;

namespace Brimvale.Features.Wallets;

/// <summary>A price in one of the plain currencies.</summary>
public abstract class CurrencyCost(BigInteger price, IAnalyticsService analytics) : Cost(analytics)
{
    protected virtual string SuccessMessage => "Purchased!";
    protected abstract string FailureMessage { get; }

    /// <summary>The tag in front of the price; some currencies show one there although they offer none by itself.</summary>
    protected virtual string PriceIcon => GetIconTag();

    /// <summary>Whether a placement may be any text, and not only the name of an <see cref="EAnalyticsPlacementType"/>.</summary>
    protected virtual bool AcceptsAnyPlacement => false;

    public override bool IsAffordable() => GetAvailableAmount() >= price;

    public override BigInteger GetRequiredAmount() => price;

    public sealed override string GetCostText() => NumberFormatter.FormatCompared(price);

    public override string GetCostTextWithIcon() => PriceIcon == "" ? GetCostText() : $"{PriceIcon} {GetCostText()}";

    public override void TryPurchase(Action<PurchaseResult>? resultCallback, EAnalyticsPlacementType placementType) =>
        Purchase(resultCallback, placementType.ToString());

    public override void TryPurchase(Action<PurchaseResult>? resultCallback, string placementType)
    {
        if (AcceptsAnyPlacement) Purchase(resultCallback, placementType);
        else base.TryPurchase(resultCallback, placementType);
    }

    protected abstract void Pay();

    protected abstract string GetCurrencyType(IAnalyticsCurrencyTypeProvider types);

    /// <summary>Starts or stops calling <see cref="Cost.NotifyIfAffordableHasChanged"/> on the wallet's changes.</summary>
    protected abstract void Listen(bool listen);

    protected sealed override void Watch(bool isWatched)
    {
        _lastIsAffordable = IsAffordable();
        Listen(isWatched);
    }

    protected void OnAmountChanged<T>(T _) => NotifyIfAffordableHasChanged();

    void Purchase(Action<PurchaseResult>? resultCallback, string placement)
    {
        if (!IsAffordable())
        {
            resultCallback?.Invoke(new PurchaseResult(EPurchaseResult.Failure, FailureMessage));
            return;
        }

        Pay();
        var currency = GetCurrencyType(_analyticsService.GetCurrencyTypeProvider());
        _analyticsService.TrackCurrencySpent(GetAvailableAmount(), price, currency, placement, EAnalyticsRewardSourceType.gameplay);
        resultCallback?.Invoke(new PurchaseResult(EPurchaseResult.Success, SuccessMessage));
    }
}
