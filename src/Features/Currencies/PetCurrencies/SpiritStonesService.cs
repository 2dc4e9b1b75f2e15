/*
 * Keeps the Spirit Stone balance through PetCurrencyService; PetCurrencyService's nested cost
 * calls the overrides here for its failure message, its icon name and the currency type sent to
 * analytics.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Pets;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.PetCurrencies;

public sealed class SpiritStonesData : WalletData<long>;

public sealed class SpiritStonesService(IDataHandler handler, IAnalyticsService analytics)
    : PetCurrencyService<SpiritStonesData>(handler, analytics), ISpiritStonesService
{
    protected override string FailureMessage => "Not enough Spirit Stones";
    protected override string Icon => "spirit-stone";

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetSpiritStoneCurrencyType();
}
