using System.Numerics;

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
