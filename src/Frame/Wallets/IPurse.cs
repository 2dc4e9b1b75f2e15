using System.Numerics;

namespace Brimvale.Features.Wallets;

/// <summary>One balance, as the prices see it that are paid from it.</summary>
public interface IPurse
{
    event Action? OnChanged;

    BigInteger Balance { get; }

    void Pay(BigInteger price);
}
