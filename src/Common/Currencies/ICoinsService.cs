using System.Numerics;

namespace Brimvale.Common.Currencies;

/// <summary>The player's coins.</summary>
public interface ICoinsService
{
    event Action? OnAmountChanged;

    BigInteger GetAmount();
}
