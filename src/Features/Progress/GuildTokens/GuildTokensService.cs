using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Guild;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.GuildTokens;

public sealed class GuildTokensService(GuildTokensRepository repository, IAnalyticsService analytics) : IGuildTokensService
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

    public Cost CreateCost(long amount) => new GuildTokensCost(Amounts.Positive(amount), this, analytics);
}
