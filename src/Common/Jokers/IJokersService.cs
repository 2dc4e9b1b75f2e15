namespace Brimvale.Common.Jokers;

/// <summary>The player's jokers, which stand in for missing card shards.</summary>
public interface IJokersService
{
    event Action<JokerType, long>? OnAmountChanged;

    long GetAmount(JokerType type);
    IJokerDefinition GetJokerDefinition(JokerType type);
}
