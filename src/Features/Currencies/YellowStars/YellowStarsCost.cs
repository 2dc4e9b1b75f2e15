/*
 * Prices something in yellow stars. WalletCost receives the price, the wallet and the analytics
 * service, and this class supplies the messages, icon tag and analytics currency type peculiar to
 * yellow stars.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.YellowStars;

public sealed class YellowStarsCost(int price, IWallet stars, IAnalyticsService analytics) : WalletCost(price, stars, analytics)
{
    protected override string FailureMessage => "Not enough Yellow Stars";
    protected override string SuccessMessage => "";
    protected override bool AcceptsAnyPlacement => true;

    public override string GetIconTag() => "<icon=icon-star-yellow>";

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetYellowStarCurrencyType();
}
