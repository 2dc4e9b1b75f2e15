using System.Numerics;
using Brimvale.Common.SkillCards;

namespace Brimvale.Common.Currencies;

/// <summary>What things are worth in diamonds, the game's common measure.</summary>
public interface ICurrencyConversionService
{
    BigInteger GetCoinsForDiamondsAmount(long diamonds);
    long GetDiamondsForCoinsAmount(BigInteger coins);
    int GetDiamondsFromDollars(float dollars);
    int GetDiamondsForHeroCardsAmount(int amount);
    int GetDiamondsForHeroTokensAmount(int amount);
    int GetHeroTokensForDiamondsAmount(int diamonds);
    int GetDiamondsForHeroUnlockCardsAmount(int amount);
    int GetDiamondsForSpecificRarityCardUpgradeAmount(SkillRarityType rarity, int amount);
}
