using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Diamonds;

public sealed class DiamondsService(DiamondsRepository repository, IAnalyticsService analytics) : IDiamondsService
{
    public event Action<long>? OnAmountChanged
    {
        add => repository.OnAmountChanged += value;
        remove => repository.OnAmountChanged -= value;
    }

    public event Action<long>? OnDiamondsSpent;

    public long GetAmount() => repository.GetAmount();

    public void SetAmount(long amount) => repository.SetAmount(Math.Max(amount, 0));

    public void AddAmount(long amount) => SetAmount(Amounts.Sum(GetAmount(), Amounts.NotNegative(amount)));

    public void SubtractAmount(long amount)
    {
        var spent = Math.Min(Amounts.NotNegative(amount), GetAmount());
        SetAmount(GetAmount() - spent);
        if (spent > 0) OnDiamondsSpent?.Invoke(spent);
    }

    public Cost CreateCost(long amount) => new DiamondsCost(Amounts.Positive(amount), this, analytics);
}
