/*
 * Diamond wallet that builds on WalletService and adds costs and an event for spending.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Diamonds;

public sealed class DiamondsService(DiamondsRepository repository, IAnalyticsService analytics)
    : WalletService<DiamondsData>(repository), IDiamondsService
{
    public event Action<long>? OnDiamondsSpent;

    public override void SubtractAmount(long amount)
    {
        // Limits the spending to the balance, so with 30 held, subtracting 50 leaves 0 and reports
        // 30. An empty wallet reports nothing.
        var spent = Math.Min(Amounts.NotNegative(amount), GetAmount());
        SetAmount(GetAmount() - spent);
        if (spent > 0) OnDiamondsSpent?.Invoke(spent);
    }

    public Cost CreateCost(long amount) => new DiamondsCost(Amounts.Positive(amount), this, analytics);
}
