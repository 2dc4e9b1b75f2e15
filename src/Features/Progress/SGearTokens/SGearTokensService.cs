/*
 * Holds the S Gear Token balance through its repository, builds costs against it and offers a
 * purchase when it falls short. Adding and subtracting both end in SetAmount, which stops at 0.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;
using Brimvale.UI.Panels;

namespace Brimvale.Features.SGearTokens;

public sealed class SGearTokensService : ISGearTokensService
{
    readonly SGearTokensRepository _repository;
    readonly IAnalyticsService _analytics;
    readonly ScenePanels _panels;

    public SGearTokensService(SGearTokensRepository repository, IAnalyticsService analytics, ScenePanels panels)
    {
        _repository = repository;
        _analytics = analytics;
        _panels = panels;
        repository.OnAmountChanged += _ => OnAmountChanged?.Invoke();
    }

    public event Action? OnAmountChanged;
    public event Action<long>? OnStonesSpent;

    public long Amount => _repository.GetAmount();

    public void SetAmount(long amount) => _repository.SetAmount(Math.Max(amount, 0));

    public void AddAmount(long amount) => SetAmount(Amounts.Sum(Amount, Amounts.Positive(amount)));

    public void SubtractAmount(long amount)
    {
        SetAmount(Amount - Amounts.Positive(amount));
        // Raised after the new balance is set. It carries the amount asked for, so subtracting 8
        // from a balance of 5 reports 8.
        OnStonesSpent?.Invoke(amount);
    }

    public Cost CreateCost(long amount) => new SGearTokensCost(Amounts.Positive(amount), this, _analytics);

    public void ShowOfferToGetMoreCurrency(ICostInfo cost)
    {
        // The offer covers the shortfall: a cost of 50 with 30 held gives 20. It is at least 1,
        // and a gap too large for an int becomes int.MaxValue.
        var quantity = Math.Max(1, int.CreateSaturating(cost.GetRequiredAmount() - Amount));
        _panels.Current?.Open<ISGGearTokensQuickBuyPanel>(new UISGGearTokensQuickBuyPanelData(quantity));
    }
}
