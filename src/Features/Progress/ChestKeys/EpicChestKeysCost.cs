/*
 * Expresses a price in epic chest keys by supplying WalletCost with the epic balance, payment,
 * messages and change event of IChestKeysService.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.ChestKeys;

public sealed class EpicChestKeysCost(uint price, IChestKeysService wallet, IAnalyticsService analytics) : WalletCost(price, analytics)
{
    readonly uint _amount = price;

    protected override string FailureMessage => "Not enough epic keys";
    protected override string SuccessMessage => "Purchased";

    public override BigInteger GetAvailableAmount() => wallet.GetEpicKeysAmount();

    /// <summary>
    /// ChestKeysService throws when fewer epic keys are held than the price, so the balance has to
    /// be checked before paying.
    /// </summary>
    protected override void Pay() => wallet.SubtractEpicKeysAmount(_amount);

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetEpicCrateKeyCurrencyType();

    /// <summary>
    /// Follows epic keys only. The handler removed must be the one added, or the wallet would keep
    /// this cost referenced.
    /// </summary>
    protected override void Listen(bool listen)
    {
        if (listen) wallet.OnEpicKeysAmountChanged += NotifyIfAffordableHasChanged;
        else wallet.OnEpicKeysAmountChanged -= NotifyIfAffordableHasChanged;
    }
}
