using System.Numerics;
using Brimvale.Common.Costs;

namespace Brimvale.Common.Currencies;

/// <summary>What the player's currencies have in common, for whoever shows, grants or charges any of them.</summary>
public interface IWallet
{
    /// <summary>Also raised when a save has been loaded or merged.</summary>
    event Action? OnChanged;

    BigInteger Balance { get; }

    void Add(BigInteger amount);
    void Pay(BigInteger price);
}

/// <summary>A currency in whole pieces. Negative amounts and prices below 1 are refused; the balance never falls below 0.</summary>
public interface ICountedWallet : IWallet
{
    /// <summary>Raised with the change, and with 0 when a save has been loaded or merged.</summary>
    event Action<long>? OnAmountChanged;

    long GetAmount();
    void SetAmount(long amount);
    void AddAmount(long amount);
    void SubtractAmount(long amount);
    Cost CreateCost(long amount);
}
