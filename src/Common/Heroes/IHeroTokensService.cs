using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;

namespace Brimvale.Common.Heroes;

/// <summary>The currency that pays for hero levels and perks. It never falls below zero.</summary>
public interface IHeroTokensService : IWallet
{
    /// <summary>Carries the change, not the new amount.</summary>
    event Action<int>? OnAmountChanged;

    int GetAmount();
    void SetAmount(int amount);
    void AddAmount(int amount);
    void SubtractAmount(int amount);
    Cost CreateCost(int amount);
}
