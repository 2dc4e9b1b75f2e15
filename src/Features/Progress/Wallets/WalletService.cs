/*
 * Gives wallets a common way to read and change a balance that lives in the repository. Adding and
 * subtracting both go through SetAmount, which holds the lower limit.
 */
namespace Brimvale.Features.Wallets;

/// <summary>A balance in whole pieces, never below 0.</summary>
public abstract class WalletService<TData>(WalletRepository<TData, long> repository) where TData : WalletData<long>, new()
{
    public event Action<long>? OnAmountChanged
    {
        add => repository.OnAmountChanged += value;
        remove => repository.OnAmountChanged -= value;
    }

    public long GetAmount() => repository.GetAmount();

    public void SetAmount(long amount) => repository.SetAmount(Math.Max(amount, 0));

    public void AddAmount(long amount) => SetAmount(Amounts.Sum(GetAmount(), Amounts.NotNegative(amount)));

    /// <summary>
    /// Taking 8 from a balance of 5 leaves 0 and does not fail, so callers must check affordability
    /// beforehand.
    /// </summary>
    public virtual void SubtractAmount(long amount) => SetAmount(GetAmount() - Amounts.NotNegative(amount));
}
