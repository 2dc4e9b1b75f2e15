/*
 * Groups the equipped pets, a few levels and two tables by rarity into one object that
 * GameFinishedReport carries. The two tables inherit the same seven fields but are separate types,
 * so the compiler refuses a table of levels where one of numbers belongs.
 */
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

/// <summary>One number for each rarity.</summary>
public abstract class AnalyticsPetRarities
{
    /// <summary>
    /// Unset rarities stay 0, and a field added here appears in both tables.
    /// </summary>
    public int Common, Great, Rare, Epic, Legendary, Mythic, Immortal;
}

public sealed class AnalyticsPetsOwnedRarityLevel : AnalyticsPetRarities;

public sealed class AnalyticsPetsOwnedRarityNumber : AnalyticsPetRarities;
