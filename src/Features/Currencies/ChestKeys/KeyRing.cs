/*
 * Adds a change event and the IWallet interface to an amount that is stored elsewhere. Adding,
 * subtracting and paying all end in the Amount setter, which writes first and then announces.
 */
using System.Numerics;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.ChestKeys;

/// <summary>The keys to one kind of chest.</summary>
sealed class KeyRing(Func<uint> read, Action<uint> write) : IWallet
{
    public event Action? OnChanged;

    public uint Amount
    {
        get => read();
        set
        {
            write(value);
            Announce();
        }
    }

    BigInteger IWallet.Balance => Amount;

    public void Add(uint amount) => Amount = Amounts.Sum(Amount, amount);

    /// <summary>
    /// Compared first, since 3 - 5 in unchecked uint arithmetic would wrap to 4294967294.
    /// </summary>
    public void Subtract(uint amount) =>
        Amount = Amount >= amount ? Amount - amount : throw new ArgumentOutOfRangeException(nameof(amount));

    public void Announce() => OnChanged?.Invoke();

    /// <summary>
    /// The cast throws an OverflowException for amounts outside the range of uint.
    /// </summary>
    void IWallet.Add(BigInteger amount) => Add((uint)amount);

    void IWallet.Pay(BigInteger price) => Subtract((uint)price);
}
