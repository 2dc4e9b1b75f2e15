namespace Brimvale.Common.Analytics;

/// <summary>What a finished wave reports about the player's pets.</summary>
public sealed class AnalyticsPetsData
{
    public List<AnalyticsEquippedPetData> AnalyticsEquippedPetsData = [];
    public int NumberOfPetSlotsUnlocked;
    public int PetBuildLevel;
    public int PetsSummonLevel;
    public AnalyticsPetsOwnedRarityLevel PetsOwnedLevel = new();
    public AnalyticsPetsOwnedRarityNumber PetsOwnedRarityNumber = new();
}

public sealed class AnalyticsEquippedPetData
{
    public string Name = "";
    public int Slot;
    public int Level;
    public string Rarity = "";
}

public sealed class AnalyticsPetsOwnedRarityLevel
{
    public int Common, Great, Rare, Epic, Legendary, Mythic, Immortal;
}

public sealed class AnalyticsPetsOwnedRarityNumber
{
    public int Common, Great, Rare, Epic, Legendary, Mythic, Immortal;
}
