/*
 * Keeps the Ever Stone balance on the shared pet wallet and adds an event for stones used. The
 * base class supplies amounts and costs; this one gives the texts and the analytics type.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Pets;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.PetCurrencies;

public sealed class EverStonesData : WalletData<long>;

public sealed class EverStonesService(IDataHandler handler, IAnalyticsService analytics)
    : PetCurrencyService<EverStonesData>(handler, analytics), IEverStonesService
{
    public event Action<long>? OnEverStonesUsed;

    protected override string FailureMessage => "Not enough Ever Stones";
    protected override string Icon => "ever-stone";

    public override void SubtractAmount(long amount)
    {
        // Taken before the base call: with 2 held and 5 asked, 2 is reported.
        var used = Math.Min(amount, Amount);
        base.SubtractAmount(amount);
        if (used > 0) OnEverStonesUsed?.Invoke(used);
    }

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetEverStoneCurrencyType();
}
