namespace Brimvale.Common.Currencies;

/// <summary>The player's keys to charm chests.</summary>
public interface ICharmKeysService
{
    event Action<long>? OnAmountChanged;

    long GetAmount();
}
