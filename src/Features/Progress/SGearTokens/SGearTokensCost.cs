/*
 * A price in S Gear Tokens that reads its balance from the wallet service and pays by subtracting
 * there. While listened to, it follows the wallet's changes to report whether it has become
 * affordable.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.SGearTokens;

public sealed class SGearTokensCost(long price, ISGearTokensService wallet, IAnalyticsService analytics) : WalletCost(price, analytics)
{
    /// <summary>
    /// Pay subtracts this amount, fixed at construction, as a long.
    /// </summary>
    readonly long _amount = price;

    protected override string FailureMessage => "Not enough S Gear Tokens";
    protected override string SuccessMessage => "";

    public override string GetIconTag() => "<icon=s-gear-token>";

    public override BigInteger GetAvailableAmount() => wallet.Amount;

    protected override void Pay() => wallet.SubtractAmount(_amount);

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetSGearTokenCurrencyType();

    protected override void Listen(bool listen)
    {
        if (listen) wallet.OnAmountChanged += NotifyIfAffordableHasChanged;
        else wallet.OnAmountChanged -= NotifyIfAffordableHasChanged;
    }
}
