/*
 * Keeps an amount for each joker type and holds the amounts it sets between 0 and the maximum
 * configured for that type.
 */
using Brimvale.Common.Jokers;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Jokers;

public sealed class JokersService(JokersRepository repository, JokersConfig config) : IJokersService
{
    public event Action<JokerType, long>? OnAmountChanged
    {
        add => repository.OnAmountChanged += value;
        remove => repository.OnAmountChanged -= value;
    }

    public long GetAmount(JokerType type) => repository.GetAmount(type);

    public void SetAmount(JokerType type, long amount) => repository.SetAmount(type, Math.Clamp(amount, 0, GetJokerDefinition(type).Max));

    /// <summary>
    /// Goes through SetAmount to get the cap: with 8 held and a maximum of 10, adding 5 stores 10.
    /// </summary>
    public void AddAmount(JokerType type, long amount) => SetAmount(type, Amounts.Sum(GetAmount(type), Amounts.NotNegative(amount)));

    /// <summary>
    /// Throws for a type without a config entry, and so do SetAmount and AddAmount, which need its
    /// maximum.
    /// </summary>
    public IJokerDefinition GetJokerDefinition(JokerType type) => config.Jokers.First(joker => joker.JokerType == type);
}
