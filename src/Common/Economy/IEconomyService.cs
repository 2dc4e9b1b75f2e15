using System.Numerics;

namespace Brimvale.Common.Economy;

/// <summary>The game's balance table. Indices count from 0, and none is out of range: past its end a column stays level or grows.</summary>
public interface IEconomyService
{
    // Chapters
    BigInteger GetRequiredPower(int index);
    float GetDifficultyLerpPowerDecrease();
    float GetDifficultyLerpMinRatio();
    int GetRerollCost(int rerollIndex);
    int GetEnergyCostPerChapter();
    int GetMaxEnergyWinPerChapter();
    int GetEnergyPerHour();
    BigInteger GetCoinsPerEnergyForChapter(int index);
    float GetItemsPerEnergyForChapter(int index);
    float GetDesignsPerEnergyForChapter(int index);

    // What a point of power is worth
    float GetAttackPerPower();
    float GetDefensePerPower();
    float GetHealthPerPower();
    BigInteger GetPowerCoinsCost();

    // Heroes
    IReadOnlyList<int> HeroTreePerksPricePerLevel { get; }
    float GetHeroPowerPerLevel();
    int GetHeroTokensCostPerHeroLevel(int index);
    int GetHeroCardsCostPerHeroLevel(int index);
    int GetAbsoluteMaxHeroCardsCost();

    // Gear
    BigInteger GetEquipmentCoinsCostPerLevel(int index);
    int GetEquipmentDesignsCostPerLevel(int index);
    float GetEquipmentRarityMultiplier(int rarityIndex);
    BigFloat GetEquipmentPowerPerLevel(int index);
    int GetSGearCreationCostInSGearTokens();

    // What things are worth in diamonds
    int GetDiamondsPerDollar();
    float GetDiamondsPerEnergy();
    float GetHeroUnlockCardsPerDiamond();
    float GetHeroTokensPerDiamond();
    float GetHeroCardsPerDiamond();
    float GetBlueKeyDiamondsCost();
    float GetPurpleKeyDiamondsCost();
    long GetSKeyDiamondsCost();
    float GetDungeonsTicketsPerDiamond();
    long GetSpecificEquipmentRarityCostInDiamonds(int rarity);
    int GetRandomEquipmentRarityCostInDiamonds(int rarity);
    long GetSGradeGearDiamondsValue();
    float GetSGearTokensPerDiamond();
    int GetDiamondsPerSpecificCardUpgradeRarity(int rarity);
    int GetDiamondsPerSpecificRarityPetCopy(int rarity);
    float GetPetEggsPerDiamond();
    float GetPetFoodPerDiamond();
    float GetSpiritStonesPerDiamond();
    float GetEverStonesPerDiamond();

    /// <summary>Rounded up, and the same in every chapter.</summary>
    BigInteger GetCoinsForDiamondsAmount(long diamonds, int chapterNumber);

    /// <summary>Rounded up.</summary>
    long GetDiamondsForCoinsAmount(BigInteger coins);
}
