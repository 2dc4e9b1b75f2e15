/*
 * Expresses a price in rare chest keys by supplying WalletCost with the rare balance, payment,
 * messages and change event of IChestKeysService.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.ChestKeys;

public sealed class RareChestKeysCost(uint price, IChestKeysService wallet, IAnalyticsService analytics) : WalletCost(price, analytics)
{
    readonly uint _amount = price;

    protected override string FailureMessage => "Not enough rare keys";
    protected override string SuccessMessage => "Purchased";

    public override BigInteger GetAvailableAmount() => wallet.GetRareKeysAmount();

    /// <summary>
    /// Needs a balance that covers the price, because ChestKeysService throws on a shortage of rare
    /// keys and stores nothing.
    /// </summary>
    protected override void Pay() => wallet.SubtractRareKeysAmount(_amount);

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetRareCrateKeyCurrencyType();

    /// <summary>
    /// Follows rare keys only. Each subscription needs a matching call with false, or the wallet's
    /// event keeps this cost alive.
    /// </summary>
    protected override void Listen(bool listen)
    {
        if (listen) wallet.OnRareKeysAmountChanged += NotifyIfAffordableHasChanged;
        else wallet.OnRareKeysAmountChanged -= NotifyIfAffordableHasChanged;
    }
}
