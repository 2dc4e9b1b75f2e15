using System.Numerics;
using Brimvale.Common.Costs;
using Brimvale.Common.Data;

namespace Brimvale.Common.Currencies;

/// <summary>The player's coins. Negative amounts and prices below 1 are refused; the balance never falls below 0.</summary>
public interface ICoinsService : IWallet, IRepositoryContainer
{
    event Action? OnAmountChanged;
    event Action<BigInteger>? OnCoinsSpent;

    BigInteger GetAmount();
    void SetAmount(BigInteger amount);
    void AddAmount(BigInteger amount);
    void SubtractAmount(BigInteger amount);
    Cost CreateCost(BigInteger amount);
}
