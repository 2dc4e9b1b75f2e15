/*
 * Keeps a pet wallet's balance in a repository of its own and builds the prices that are paid from
 * it. Changes to the balance go through SetAmount, which stops at 0, and the repository's event is
 * passed on without its argument. A Price calls back into the wallet that created it for its
 * balance, texts and payment, so a subclass supplies only the names.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Pets;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.PetCurrencies;

/// <summary>What the pets' four wallets share: everything but their names.</summary>
public abstract class PetCurrencyService<TData> : IPetCurrencyService where TData : WalletData<long>, new()
{
    readonly Repository _repository;
    readonly IAnalyticsService _analytics;

    protected PetCurrencyService(IDataHandler handler, IAnalyticsService analytics)
    {
        (_repository, _analytics) = (new Repository(handler), analytics);
        _repository.OnAmountChanged += _ => OnAmountChanged?.Invoke();
    }

    public event Action? OnAmountChanged;

    public long Amount => _repository.GetAmount();

    protected abstract string FailureMessage { get; }
    protected abstract string Icon { get; }

    public void SetAmount(long amount) => _repository.SetAmount(Math.Max(amount, 0));

    public void AddAmount(long amount) => SetAmount(Amounts.Sum(Amount, Amounts.Positive(amount)));

    /// <summary>
    /// Prices are paid through this method, so an override also runs when a cost is paid.
    /// </summary>
    public virtual void SubtractAmount(long amount) => SetAmount(Amounts.Sum(Amount, -Amounts.Positive(amount)));

    /// <summary>
    /// The price stays tied to this wallet and reads the balance anew when asked, so it need not be
    /// rebuilt after a change.
    /// </summary>
    public Cost CreateCost(long amount) => new Price(Amounts.Positive(amount), this);

    protected abstract string GetCurrencyType(IAnalyticsCurrencyTypeProvider types);

    sealed class Repository(IDataHandler handler) : WalletRepository<TData, long>(handler, new TData());

    sealed class Price(long amount, PetCurrencyService<TData> wallet) : WalletCost(amount, wallet._analytics)
    {
        protected override string SuccessMessage => "";
        protected override string FailureMessage => wallet.FailureMessage;

        public override BigInteger GetAvailableAmount() => wallet.Amount;

        public override string GetIconTag() => $"<icon={wallet.Icon}>";

        protected override void Pay() => wallet.SubtractAmount((long)GetRequiredAmount());

        protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => wallet.GetCurrencyType(types);

        /// <summary>
        /// Both branches must name the same method, or the handler would stay attached to the
        /// wallet after listening ends.
        /// </summary>
        protected override void Listen(bool listen)
        {
            if (listen) wallet.OnAmountChanged += NotifyIfAffordableHasChanged;
            else wallet.OnAmountChanged -= NotifyIfAffordableHasChanged;
        }
    }
}
