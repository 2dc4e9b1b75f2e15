/*
 * Prices in rare, epic and S keys. Each class passes its price and wallet on to WalletCost and
 * supplies only the texts and the analytics currency type. The wallet is a plain IWallet, so
 * whoever makes a cost has to pair it with the keys of the same kind.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.ChestKeys;

/// <summary>
/// An unsigned price cannot be negative.
/// </summary>
public sealed class RareChestKeysCost(uint price, IWallet keys, IAnalyticsService analytics) : WalletCost(price, keys, analytics)
{
    protected override string FailureMessage => "Not enough rare keys";
    protected override string SuccessMessage => "Purchased";

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetRareCrateKeyCurrencyType();
}

public sealed class EpicChestKeysCost(uint price, IWallet keys, IAnalyticsService analytics) : WalletCost(price, keys, analytics)
{
    protected override string FailureMessage => "Not enough epic keys";
    protected override string SuccessMessage => "Purchased";

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetEpicCrateKeyCurrencyType();
}

public sealed class SChestKeysCost(uint price, IWallet keys, IAnalyticsService analytics) : WalletCost(price, keys, analytics)
{
    protected override string FailureMessage => "Not enough S keys";
    protected override string SuccessMessage => "Purchased";

    /// <summary>
    /// The S key has an icon tag of its own; the other two kinds keep the inherited one.
    /// </summary>
    public override string GetIconTag() => "<icon=icon-key>";

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetSKeyCurrencyType();
}
