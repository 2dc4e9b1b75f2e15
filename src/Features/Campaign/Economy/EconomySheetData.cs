using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Economy;

/// <summary>The single values and short price lists of the balance table; its long columns are <see cref="EconomyColumns"/>.</summary>
public sealed class EconomySheetData : Definition
{
    public int EnergyCostPerChapter;
    public int MaxEnergyWinPerChapter;
    public int EnergyPerHour;
    public float DiamondsPerEnergy;
    public float HeroUnlockCardsPerDiamond;
    public float HeroTokensPerDiamond;
    public float HeroCardsPerDiamond;
    public float BlueKeysDiamondsCost;
    public float PurpleKeysDiamondsCost;
    public long SKeysDiamondsCost;
    public float SGearTokensPerDiamond;
    public int SGearCreationPriceInSGearTokens;
    public long SGradeGearDiamondsValue;
    public float PetEggsPerDiamond;
    public float PetFoodPerDiamond;
    public float SpiritStonesPerDiamond;
    public float EverStonesPerDiamond;

    // One price for each rarity, from the lowest.
    public List<int> SpecificEquipmentRarityCostInDiamonds = [];
    public List<int> RandomEquipmentRaritySpecificCostInDiamonds = [];
    public List<int> DiamondsPerSpecificCardUpgradeRarity = [];
    public List<int> DiamondsPerSpecificRarityPetCopy = [];
}
