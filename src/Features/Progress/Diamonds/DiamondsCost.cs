/*
 * Expresses a price in diamonds by supplying WalletCost with the diamond balance, payment, texts
 * and change event of IDiamondsService.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Diamonds;

public sealed class DiamondsCost(long price, IDiamondsService wallet, IAnalyticsService analytics) : WalletCost(price, analytics)
{
    readonly long _amount = price;

    protected override string FailureMessage => "Not enough diamonds!";
    protected override string PriceIcon => "<icon=icon-diamond>";

    public override BigInteger GetAvailableAmount() => wallet.GetAmount();

    /// <summary>
    /// DiamondsService takes at most what is held and doesn't throw on a shortage, so the balance
    /// has to be checked beforehand.
    /// </summary>
    protected override void Pay() => wallet.SubtractAmount(_amount);

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetDiamondCurrencyType();

    protected override void Listen(bool listen)
    {
        if (listen) wallet.OnAmountChanged += OnAmountChanged;
        else wallet.OnAmountChanged -= OnAmountChanged;
    }
}
