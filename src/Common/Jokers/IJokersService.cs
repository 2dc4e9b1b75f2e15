namespace Brimvale.Common.Jokers;

/// <summary>The player's jokers, which stand in for missing card shards.</summary>
public interface IJokersService
{
    event Action<JokerType, long>? OnAmountChanged;

    long GetAmount(JokerType type);
    void SetAmount(JokerType type, long amount);
    void AddAmount(JokerType type, long amount);
    IJokerDefinition GetJokerDefinition(JokerType type);
}
