/*
 * Gives a pet currency its balance, its amount checks and its prices. A subclass names a data
 * type, which keeps its balance apart from the others, and supplies message, icon and analytics
 * type. Costs ask the wallet for these, so no subclass needs a cost class of its own.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Pets;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.PetCurrencies;

/// <summary>What the pets' four wallets share: everything but their names.</summary>
public abstract class PetCurrencyService<TData>(IDataHandler handler, IAnalyticsService analytics)
    : WalletService<TData, long>(new Repository(handler)), IPetCurrencyService where TData : WalletData<long>, new()
{
    /// <summary>
    /// Maps the interface's event onto the wallet's OnChanged, so both share one list of
    /// subscribers.
    /// </summary>
    event Action? IPetCurrencyService.OnAmountChanged { add => OnChanged += value; remove => OnChanged -= value; }

    public long Amount => GetAmount();

    protected abstract string FailureMessage { get; }
    protected abstract string Icon { get; }

    /// <summary>
    /// Amounts.Positive sees the amount before the balance is touched, here and in SubtractAmount.
    /// </summary>
    public override void AddAmount(long amount) => base.AddAmount(Amounts.Positive(amount));

    public override void SubtractAmount(long amount) => base.SubtractAmount(Amounts.Positive(amount));

    public Cost CreateCost(long amount) => new Price(Amounts.Positive(amount), this, analytics);

    protected abstract string GetCurrencyType(IAnalyticsCurrencyTypeProvider types);

    sealed class Repository(IDataHandler handler) : WalletRepository<TData, long>(handler);

    /// <summary>
    /// Nested so that it can read the wallet's protected members.
    /// </summary>
    sealed class Price(long amount, PetCurrencyService<TData> wallet, IAnalyticsService analytics) : WalletCost(amount, wallet, analytics)
    {
        protected override string SuccessMessage => "";
        protected override string FailureMessage => wallet.FailureMessage;

        public override string GetIconTag() => $"<icon={wallet.Icon}>";

        protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => wallet.GetCurrencyType(types);
    }
}
