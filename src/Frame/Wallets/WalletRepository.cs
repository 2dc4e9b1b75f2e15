using System.Numerics;
using Brimvale.Common.Data;

namespace Brimvale.Features.Wallets;

/// <summary>Keeps one balance and tells of its changes.</summary>
public abstract class WalletRepository<TData, T>(IDataHandler handler) : DataRepository<TData>(handler, new TData())
    where TData : WalletData<T>, new() where T : struct, INumber<T>
{
    /// <summary>Raised with the change; with 0 after a load or a merge, which may have brought any balance.</summary>
    public event Action<T>? OnAmountChanged;

    public event Action? OnChanged;

    public T GetAmount() => _data.Amount;

    public virtual void SetAmount(T amount)
    {
        var change = amount - _data.Amount;
        if (T.IsZero(change)) return;
        _data.Amount = amount;
        Save();
        Announce(change);
    }

    protected override void OnDataFound() => Announce(T.Zero);

    protected void Announce(T change)
    {
        OnAmountChanged?.Invoke(change);
        OnChanged?.Invoke();
    }
}
