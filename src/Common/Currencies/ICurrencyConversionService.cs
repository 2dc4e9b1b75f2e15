using System.Numerics;

namespace Brimvale.Common.Currencies;

/// <summary>What things are worth in diamonds, the game's common measure.</summary>
public interface ICurrencyConversionService
{
    BigInteger GetCoinsForDiamondsAmount(long diamonds);
    long GetDiamondsForCoinsAmount(BigInteger coins);
    int GetDiamondsFromDollars(float dollars);
    int GetDiamondsForHeroCardsAmount(int amount);
    int GetDiamondsForHeroTokensAmount(int amount);
    int GetDiamondsForHeroUnlockCardsAmount(int amount);
}
