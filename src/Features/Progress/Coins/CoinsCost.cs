/*
 * Expresses a price in coins by supplying WalletCost with the coin balance, payment, texts and
 * change event of ICoinsService.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Coins;

public sealed class CoinsCost(BigInteger price, ICoinsService wallet, IAnalyticsService analytics) : WalletCost(price, analytics)
{
    readonly BigInteger _amount = price;

    protected override string FailureMessage => "Not enough coins!";
    protected override string PriceIcon => "<icon=icon-coin>";
    protected override bool AcceptsAnyPlacement => true;

    public override BigInteger GetAvailableAmount() => wallet.GetAmount();

    /// <summary>
    /// CoinsService stops at 0 on a shortage and doesn't throw, so this call can't serve as the
    /// check that the player can afford the price.
    /// </summary>
    protected override void Pay() => wallet.SubtractAmount(_amount);

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetCoinCurrencyType();

    /// <summary>
    /// Adds and removes the same inherited handler, so a call with false fully undoes one with
    /// true.
    /// </summary>
    protected override void Listen(bool listen)
    {
        if (listen) wallet.OnAmountChanged += NotifyIfAffordableHasChanged;
        else wallet.OnAmountChanged -= NotifyIfAffordableHasChanged;
    }
}
