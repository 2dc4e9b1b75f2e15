/*
 * Coin wallet that keeps its balance in CoinsRepository and never lets it be set below zero.
 * OnAmountChanged only passes on the repository's own event, so the methods that change the
 * balance don't raise it themselves. OnCoinsSpent is raised by this class, after the new balance
 * has been stored.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Coins;

public sealed class CoinsService : ICoinsService
{
    readonly CoinsRepository _repository;
    readonly IAnalyticsService _analytics;

    public CoinsService(CoinsRepository repository, IAnalyticsService analytics)
    {
        _repository = repository;
        _analytics = analytics;
        repository.OnAmountChanged += _ => OnAmountChanged?.Invoke();
    }

    public event Action? OnAmountChanged;
    public event Action<BigInteger>? OnCoinsSpent;

    public bool IsLoaded() => _repository.IsLoaded();

    public BigInteger GetAmount() => _repository.GetAmount();

    /// <summary>
    /// A negative amount is stored as 0. Lowering the balance counts as spending: going from 100 to
    /// 30 reports 70, while raising it reports nothing.
    /// </summary>
    public void SetAmount(BigInteger amount)
    {
        var target = BigInteger.Max(amount, 0);
        var spent = GetAmount() - target;
        _repository.SetAmount(target);
        if (spent > 0) OnCoinsSpent?.Invoke(spent);
    }

    public void AddAmount(BigInteger amount) => _repository.SetAmount(GetAmount() + Amounts.NotNegative(amount));

    public void SubtractAmount(BigInteger amount)
    {
        _repository.SetAmount(BigInteger.Max(GetAmount() - Amounts.NotNegative(amount), 0));
        OnCoinsSpent?.Invoke(amount);
    }

    public Cost CreateCost(BigInteger amount) => new CoinsCost(Amounts.Positive(amount), this, _analytics);
}
