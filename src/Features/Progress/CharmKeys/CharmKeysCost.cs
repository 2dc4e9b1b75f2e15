/*
 * Expresses a price in charm keys by supplying WalletCost with the balance, the payment, the texts
 * and the analytics currency.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.CharmKeys;

public sealed class CharmKeysCost(long price, ICharmKeysService wallet, IAnalyticsService analytics) : WalletCost(price, analytics)
{
    readonly long _amount = price;

    protected override string FailureMessage => "Not enough Charm Keys!";
    protected override bool AcceptsAnyPlacement => true;

    public override string GetIconTag() => "<icon=charm-key>";

    /// <summary>
    /// Asks the wallet on each call, so the answer follows balance changes.
    /// </summary>
    public override BigInteger GetAvailableAmount() => wallet.GetAmount();

    protected override void Pay() => wallet.SubtractAmount(_amount);

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetCharmKeyCurrencyType();

    /// <summary>
    /// Both branches must use the same handler, or the wallet's event would go on holding this cost
    /// after Listen(false).
    /// </summary>
    protected override void Listen(bool listen)
    {
        if (listen) wallet.OnAmountChanged += OnAmountChanged;
        else wallet.OnAmountChanged -= OnAmountChanged;
    }
}
