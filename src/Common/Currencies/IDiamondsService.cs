using Brimvale.Common.Costs;

namespace Brimvale.Common.Currencies;

/// <summary>The player's diamonds. Negative amounts and prices below 1 are refused; the balance never falls below 0.</summary>
public interface IDiamondsService : IWallet
{
    /// <summary>Raised with the change, and with 0 when a save has been loaded or merged.</summary>
    event Action<long>? OnAmountChanged;

    event Action<long>? OnDiamondsSpent;

    long GetAmount();
    void SetAmount(long amount);
    void AddAmount(long amount);
    void SubtractAmount(long amount);
    Cost CreateCost(long amount);
}
