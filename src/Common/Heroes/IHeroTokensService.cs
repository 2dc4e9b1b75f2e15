namespace Brimvale.Common.Heroes;

/// <summary>The player's hero tokens.</summary>
public interface IHeroTokensService
{
    event Action<int>? OnAmountChanged;

    int GetAmount();
}
