namespace Brimvale.Common.Currencies;

/// <summary>The player's keys to charm chests.</summary>
public interface ICharmKeysService : ICountedWallet
{
    /// <summary>How many keys the player's levels have paid out so far.</summary>
    long GetBlueStarsKeysReceived();

    void SetBlueStarsKeysReceived(long total);
}
