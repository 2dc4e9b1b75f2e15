/*
 * Expresses a price in S chest keys by supplying WalletCost with the S balance, payment, messages,
 * icon and change event of IChestKeysService.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.ChestKeys;

public sealed class SChestKeysCost(uint price, IChestKeysService wallet, IAnalyticsService analytics) : WalletCost(price, analytics)
{
    readonly uint _amount = price;

    protected override string FailureMessage => "Not enough S keys";
    protected override string SuccessMessage => "Purchased";

    /// <summary>
    /// Replaces the inherited icon tag, which the rare and epic key costs leave as it is.
    /// </summary>
    public override string GetIconTag() => "<icon=icon-key>";

    public override BigInteger GetAvailableAmount() => wallet.GetSKeysAmount();

    /// <summary>
    /// A price above the S balance makes ChestKeysService throw, so affordability must be settled
    /// before this call.
    /// </summary>
    protected override void Pay() => wallet.SubtractSKeysAmount(_amount);

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetSKeyCurrencyType();

    protected override void Listen(bool listen)
    {
        if (listen) wallet.OnSKeysAmountChanged += NotifyIfAffordableHasChanged;
        else wallet.OnSKeysAmountChanged -= NotifyIfAffordableHasChanged;
    }
}
