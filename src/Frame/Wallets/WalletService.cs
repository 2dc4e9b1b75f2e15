/*
 * Puts the rules for a balance between its callers and the repository, which holds and saves the
 * amount and raises the events. Additions and subtractions both end in SetAmount, which raises
 * anything below 0 to 0. Prices reach the same methods through IWallet, in BigInteger.
 */
using System.Numerics;
using Brimvale.Common.Currencies;

namespace Brimvale.Features.Wallets;

/// <summary>A currency of which the player has one balance, never below 0.</summary>
public abstract class WalletService<TData, T>(WalletRepository<TData, T> repository) : IWallet
    where TData : WalletData<T>, new() where T : struct, INumber<T>
{
    public event Action<T>? OnAmountChanged
    {
        add => repository.OnAmountChanged += value;
        remove => repository.OnAmountChanged -= value;
    }

    public event Action? OnChanged
    {
        add => repository.OnChanged += value;
        remove => repository.OnChanged -= value;
    }

    BigInteger IWallet.Balance => BigInteger.CreateChecked(GetAmount());

    public bool IsLoaded() => repository.IsLoaded();

    public T GetAmount() => repository.GetAmount();

    public virtual void SetAmount(T amount) => repository.SetAmount(T.Max(amount, T.Zero));

    public virtual void AddAmount(T amount) => SetAmount(Amounts.Sum(GetAmount(), Amounts.NotNegative(amount)));

    /// <summary>
    /// In a signed type, 5 less 8 gives -3, which SetAmount stores as 0.
    /// </summary>
    public virtual void SubtractAmount(T amount) => SetAmount(GetAmount() - Amounts.NotNegative(amount));

    void IWallet.Add(BigInteger amount) => AddAmount(T.CreateSaturating(amount));

    /// <summary>
    /// A price too large for T throws here, before the balance changes.
    /// </summary>
    void IWallet.Pay(BigInteger price) => SubtractAmount(T.CreateChecked(price));
}
