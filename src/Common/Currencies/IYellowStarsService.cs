namespace Brimvale.Common.Currencies;

/// <summary>The player's yellow stars.</summary>
public interface IYellowStarsService
{
    event Action<int>? OnAmountChanged;

    int GetAmount();
}
