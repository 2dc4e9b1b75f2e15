using Brimvale.Common.Gear;

namespace Brimvale.Common.Pantheon;

/// <summary>What other players have saved, from which the league's opponent is made. Every number in it is within its bounds.</summary>
public interface IPantheonBotSnapshot
{
    /// <summary>The ids of the two players it was taken from, with a bar between them; either may be empty.</summary>
    string SourceUserId { get; }

    /// <summary>Of the player who gives the troops, if there is one.</summary>
    long? Glory { get; }

    IPantheonBotSnapshotBlueStarsData BlueStars { get; }
    IPantheonBotSnapshotHeroData Hero { get; }
    IPantheonBotSnapshotGearData Gear { get; }
    IPantheonBotSnapshotPetsData Pets { get; }
    IPantheonBotSnapshotPetsBuildData PetsBuild { get; }
    IPantheonBotSnapshotPantheonHeroSelectedCardsData PantheonHeroSelectedCards { get; }
    IPantheonBotSnapshotPantheonUnitsData PantheonUnits { get; }
}

public interface IPantheonBotSnapshotBlueStarsData
{
    long Amount { get; }
}

/// <summary>One part of a snapshot. Without remote data, the player's own stands in for it.</summary>
public interface IPantheonBotSnapshotSection
{
    bool HasRemoteData { get; }
}

public interface IPantheonBotSnapshotHeroData : IPantheonBotSnapshotSection
{
    /// <summary>0 if they don't have the hero.</summary>
    int SelectedHeroLevel { get; }

    /// <summary>Those of all their heroes.</summary>
    IReadOnlyList<IPantheonBotSnapshotHeroPerkData> Perks { get; }
}

public interface IPantheonBotSnapshotHeroPerkData
{
    string HeroDefinitionId { get; }
    string PerkId { get; }
    bool IsEquipped { get; }
}

public interface IPantheonBotSnapshotGearData : IPantheonBotSnapshotSection
{
    IReadOnlyList<MetaStatModifier> MetaStatModifiers { get; }
    IReadOnlyList<EquippedSGearItemInfo> EquippedSGearItems { get; }
    IReadOnlyList<EquippedRegularGearItemInfo> EquippedRegularGearItems { get; }
}

public interface IPantheonBotSnapshotPetsData : IPantheonBotSnapshotSection
{
    IReadOnlyList<IPantheonBotSnapshotPetData> Pets { get; }
    IReadOnlyList<IPantheonBotSnapshotPetSlotData> Slots { get; }
}

public interface IPantheonBotSnapshotPetData
{
    string DefinitionId { get; }
    int Level { get; }

    /// <summary>An <c>EPetState</c>.</summary>
    int State { get; }
}

public interface IPantheonBotSnapshotPetSlotData
{
    int SlotIndex { get; }
    string EquippedPetDefinitionId { get; }
}

public interface IPantheonBotSnapshotPetsBuildData : IPantheonBotSnapshotSection
{
    IReadOnlyList<IPantheonBotSnapshotPetBuildData> PetBuilds { get; }
}

public interface IPantheonBotSnapshotPetBuildData
{
    string PetDefinitionId { get; }
    IReadOnlyList<IPantheonBotSnapshotPetBuildSlotData> CurrentBuildSlots { get; }
}

public interface IPantheonBotSnapshotPetBuildSlotData
{
    int BuildSlotIndex { get; }
    string EquippedBuildStatId { get; }
    string EquippedBuildStatGradeId { get; }
    float EquippedBuildStatPercentile { get; }
}

public interface IPantheonBotSnapshotPantheonHeroSelectedCardsData : IPantheonBotSnapshotSection
{
    IReadOnlyList<IPantheonBotSnapshotPantheonHeroSelectedCardSlotData> Slots { get; }
}

public interface IPantheonBotSnapshotPantheonHeroSelectedCardSlotData
{
    string HeroId { get; }
    int SlotIndex { get; }
    string EquippedCardDefinitionId { get; }
}

public interface IPantheonBotSnapshotPantheonUnitsData : IPantheonBotSnapshotSection
{
    IReadOnlyList<IPantheonBotSnapshotPantheonUnitData> Units { get; }
    IReadOnlyList<IPantheonBotSnapshotPantheonUnitSlotData> Slots { get; }
}

public interface IPantheonBotSnapshotPantheonUnitData
{
    string DefinitionId { get; }
    IReadOnlyList<IPantheonBotSnapshotPantheonUnitModifierSlotData> ModifierSlots { get; }
}

public interface IPantheonBotSnapshotPantheonUnitModifierSlotData
{
    int SlotIndex { get; }
    int Level { get; }

    /// <summary>An <c>EPantheonUnitModifierSlotState</c>.</summary>
    int State { get; }

    string EquippedModifierDefinitionId { get; }
    IReadOnlyList<IPantheonBotSnapshotPantheonUnitModifierData> Modifiers { get; }
}

public interface IPantheonBotSnapshotPantheonUnitModifierData
{
    string DefinitionId { get; }

    /// <summary>An <c>EPantheonUnitModifierState</c>.</summary>
    int State { get; }
}

public interface IPantheonBotSnapshotPantheonUnitSlotData
{
    string DefinitionId { get; }
    string EquippedUnitDefinitionId { get; }
}
