using Brimvale.Common.Costs;

namespace Brimvale.Common.Heroes;

/// <summary>The currency that pays for hero levels and perks. It never falls below zero.</summary>
public interface IHeroTokensService
{
    /// <summary>Carries the change, not the new amount.</summary>
    event Action<int>? OnAmountChanged;

    int GetAmount();
    void SetAmount(int amount);
    void AddAmount(int amount);
    void SubtractAmount(int amount);
    Cost CreateCost(int amount);
}
