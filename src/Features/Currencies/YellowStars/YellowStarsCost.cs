using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.YellowStars;

public sealed class YellowStarsCost(int price, IYellowStarsService wallet, IAnalyticsService analytics) : WalletCost(price, analytics)
{
    readonly int _amount = price;

    protected override string FailureMessage => "Not enough Yellow Stars";
    protected override string SuccessMessage => "";
    protected override bool AcceptsAnyPlacement => true;

    public override string GetIconTag() => "<icon=icon-star-yellow>";

    public override BigInteger GetAvailableAmount() => wallet.GetAmount();

    protected override void Pay() => wallet.TryToRemove(_amount);

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetYellowStarCurrencyType();

    protected override void Listen(bool listen)
    {
        if (listen) wallet.OnAmountChanged += OnAmountChanged;
        else wallet.OnAmountChanged -= OnAmountChanged;
    }
}
