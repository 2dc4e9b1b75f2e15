/*
 * Declares conversions between diamonds and other goods, some both ways and some one way only. The
 * number types differ from method to method, so a caller has to mind the casts.
 */
using System.Numerics;
using Brimvale.Common.Mining;
using Brimvale.Common.SkillCards;

namespace Brimvale.Common.Currencies;

/// <summary>What things are worth in diamonds, the game's common measure.</summary>
public interface ICurrencyConversionService
{
    BigInteger GetCoinsForDiamondsAmount(long diamonds);
    long GetDiamondsForCoinsAmount(BigInteger coins);
    /// <summary>
    /// Returns whole diamonds for a fractional price, so going back through GetDollarsFromDiamonds
    /// need not give the same dollars.
    /// </summary>
    int GetDiamondsFromDollars(float dollars);
    int GetDiamondsForHeroCardsAmount(int amount);
    int GetDiamondsForHeroTokensAmount(int amount);
    /// <summary>
    /// Takes its diamonds as int, where the hero card conversions take long.
    /// </summary>
    int GetHeroTokensForDiamondsAmount(int diamonds);
    int GetDiamondsForHeroUnlockCardsAmount(int amount);
    int GetDiamondsForSpecificRarityCardUpgradeAmount(SkillRarityType rarity, int amount);
    BigInteger GetCoinsForDiamondsAmount(long diamonds, int chapterNumber);
    float GetDollarsFromDiamonds(long diamondValue);
    int GetPlaytimeHoursInDiamonds(float hours);
    int GetHeroCardsForDiamondsAmount(long diamonds);
    int GetHeroUnlockCardsForDiamondsAmount(long diamonds);
    int GetDesignsForDiamondsAmount(long diamonds);
    long GetDiamondsForDesignsAmount(int designs);
    long GetSpecificGearRarityValueInDiamonds(int rarity);
    /// <summary>
    /// Has the same signature as GetSpecificGearRarityValueInDiamonds, so the compiler won't notice
    /// if the two are swapped.
    /// </summary>
    long GetDiamondsForSpecificGearRarity(int rarity);
    int GetDiamondsForRandomGearRarity(int rarity);
    /// <summary>
    /// Unsigned, like the next: a negative amount cast without a check would turn into a huge one.
    /// </summary>
    uint GetRareChestKeysForDiamondsAmount(uint amount);
    uint GetEpicChestKeysForDiamondsAmount(uint amount);
    long GetDungeonsTicketsForDiamondsAmount(long diamonds);
    long GetDiamondsForDungeonsTicketsAmount(long tickets);
    long GetPetEggsForDiamondsAmount(long diamonds);
    long GetPetFoodForDiamondsAmount(long diamonds);
    long GetSpiritStonesForDiamondsAmount(long diamonds);
    long GetEverStonesForDiamondsAmount(long diamonds);
    long GetDiamondsForSpecificRarityPetCopyAmount(int rarity, int amount);
    /// <summary>
    /// The amount comes first here, while the methods that take a rarity and an amount put it last.
    /// </summary>
    long GetDiamondsForMiningTool(long amount, MiningToolType toolType);
}
