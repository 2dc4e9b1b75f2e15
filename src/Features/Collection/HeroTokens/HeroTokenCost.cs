/*
 * Prices something in hero tokens: WalletCost receives the price, the wallet and analytics, and
 * this class adds the two messages, the icon tag and the currency type.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.HeroTokens;

public sealed class HeroTokenCost(int price, IWallet tokens, IAnalyticsService analytics) : WalletCost(price, tokens, analytics)
{
    protected override string FailureMessage => "not enough hero tokens";
    protected override string SuccessMessage => "success";

    public override string GetIconTag() => "<sprite name=\"hero-token\">";

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetHeroTokenCurrencyType();
}
