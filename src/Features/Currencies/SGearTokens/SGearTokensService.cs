/*
 * Implements the S gear token wallet on top of the shared wallet classes, with long amounts. The
 * service adds a spending event, checks amounts through Amounts.Positive, and creates costs that
 * hold the service itself as their wallet. When tokens are short, it can open the quick buy panel.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;
using Brimvale.UI.Panels;

namespace Brimvale.Features.SGearTokens;

public sealed class SGearTokensData : WalletData<long>;

public sealed class SGearTokensRepository(IDataHandler handler) : WalletRepository<SGearTokensData, long>(handler);

public sealed class SGearTokensService(SGearTokensRepository repository, IAnalyticsService analytics, ScenePanels panels)
    : WalletService<SGearTokensData, long>(repository), ISGearTokensService
{
    public event Action<long>? OnStonesSpent;

    /// <summary>
    /// Subscribers through the interface are attached straight to the base wallet's OnChanged.
    /// </summary>
    event Action? ISGearTokensService.OnAmountChanged { add => OnChanged += value; remove => OnChanged -= value; }

    public long Amount => GetAmount();

    public override void AddAmount(long amount) => base.AddAmount(Amounts.Positive(amount));

    public override void SubtractAmount(long amount)
    {
        base.SubtractAmount(Amounts.Positive(amount));
        // Comes after the base call, so a subtraction that throws is not announced as spent.
        OnStonesSpent?.Invoke(amount);
    }

    public Cost CreateCost(long amount) => new SGearTokensCost(Amounts.Positive(amount), this, analytics);

    public void ShowOfferToGetMoreCurrency(ICostInfo cost)
    {
        // The shortfall, kept within int and at least 1: a cost of 50 with 20 tokens asks for 30,
        // and with 60 tokens for 1.
        var quantity = Math.Max(1, int.CreateSaturating(cost.GetRequiredAmount() - Amount));
        panels.Current?.Open<ISGGearTokensQuickBuyPanel>(new UISGGearTokensQuickBuyPanelData(quantity));
    }
}

public sealed class SGearTokensCost(long price, IWallet tokens, IAnalyticsService analytics) : WalletCost(price, tokens, analytics)
{
    protected override string FailureMessage => "Not enough S Gear Tokens";
    protected override string SuccessMessage => "";

    public override string GetIconTag() => "<icon=s-gear-token>";

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetSGearTokenCurrencyType();
}
