using Brimvale.Common.Costs;

namespace Brimvale.Common.Currencies;

/// <summary>The player's keys to charm chests.</summary>
public interface ICharmKeysService : IWallet
{
    /// <summary>Raised with the change, and with 0 after every load.</summary>
    event Action<long>? OnAmountChanged;

    long GetAmount();
    void SetAmount(long amount);
    void AddAmount(long amount);
    void SubtractAmount(long amount);
    Cost CreateCost(long amount);

    /// <summary>How many keys the player's levels have paid out so far.</summary>
    long GetBlueStarsKeysReceived();

    void SetBlueStarsKeysReceived(long total);
}
