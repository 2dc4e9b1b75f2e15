namespace Brimvale.Common.Currencies;

/// <summary>The player's diamonds.</summary>
public interface IDiamondsService
{
    event Action<long>? OnAmountChanged;

    long GetAmount();
}
