using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Costs;

namespace Brimvale.Common.Jokers;

/// <summary>The player's jokers, which stand in for missing card shards.</summary>
public interface IJokersService
{
    event Action<JokerType, long>? OnAmountChanged;

    long GetAmount(JokerType type);
    void SetAmount(JokerType type, long amount);
    void AddAmount(JokerType type, long amount);
    void SubstractAmount(JokerType type, long amount);
    Cost CreateCost(JokerType type, long amount);
    IJokerDefinition GetJokerDefinition(JokerType type);

    /// <summary>Pays so many jokers of the card's kind for as many of its shards; it fails for a card that takes none.</summary>
    void TransformJokersInto(
        ICardUpgradeServiceItem card, int amount, Action? onSuccess, Action? onFailure, EAnalyticsPlacementType placement);
}
