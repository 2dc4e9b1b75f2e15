using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.CharmKeys;

public sealed class CharmKeysService(CharmKeysRepository repository, IAnalyticsService analytics) : ICharmKeysService
{
    public event Action<long>? OnAmountChanged
    {
        add => repository.OnAmountChanged += value;
        remove => repository.OnAmountChanged -= value;
    }

    public long GetAmount() => repository.GetAmount();

    public void SetAmount(long amount) => repository.SetAmount(Math.Max(amount, 0));

    public void AddAmount(long amount) => SetAmount(Amounts.Sum(GetAmount(), Amounts.NotNegative(amount)));

    public void SubtractAmount(long amount) => SetAmount(GetAmount() - Amounts.NotNegative(amount));

    public Cost CreateCost(long amount) => new CharmKeysCost(Amounts.Positive(amount), this, analytics);

    public long GetBlueStarsKeysReceived() => repository.GetBlueStarsKeysReceived();

    public void SetBlueStarsKeysReceived(long total) => repository.SetBlueStarsKeysReceived(total);
}
