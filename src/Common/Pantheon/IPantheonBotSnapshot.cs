/*
 * Describes the saved state from which the other lane's hero is built, split into parts by
 * subject. IPantheonBotSnapshotService fetches it and offers it as CurrentSnapshot, from which the
 * build factory draws. Every part but the blue stars has its own HasRemoteData, so one may be
 * remote while another is the player's own, and a reader must ask each part separately. Entries
 * name each other by definition id rather than by reference, so what a slot holds has to be looked
 * up in the list beside it.
 */
using Brimvale.Common.Gear;

namespace Brimvale.Common.Pantheon;

/// <summary>
/// What other players have saved, from which the league's opponent is made. Every number in it is within its bounds. Where a part has no
/// remote data, the player's own stands in for it.
/// </summary>
public interface IPantheonBotSnapshot
{
    /// <summary>The ids of the two players it was taken from, with a bar between them; either may be empty.</summary>
    string SourceUserId { get; }

    /// <summary>Of the player who gives the troops, if there is one.</summary>
    long? Glory { get; }

    PantheonBotSnapshotBlueStarsData BlueStars { get; }
    PantheonBotSnapshotHeroData Hero { get; }
    PantheonBotSnapshotGearData Gear { get; }
    PantheonBotSnapshotPetsData Pets { get; }
    PantheonBotSnapshotPetsBuildData PetsBuild { get; }
    PantheonBotSnapshotPantheonHeroSelectedCardsData PantheonHeroSelectedCards { get; }
    PantheonBotSnapshotPantheonUnitsData PantheonUnits { get; }
}

public sealed record PantheonBotSnapshotBlueStarsData(long Amount);

/// <summary>
/// The level is that of the selected hero alone, while each perk names its hero, so filter the
/// perks by HeroDefinitionId before using them.
/// </summary>
public sealed record PantheonBotSnapshotHeroData(bool HasRemoteData, int SelectedHeroLevel,
    IReadOnlyList<IPantheonBotSnapshotHeroPerkData> Perks);

public interface IPantheonBotSnapshotHeroPerkData
{
    string HeroDefinitionId { get; }
    string PerkId { get; }
    bool IsEquipped { get; }
}

/// <summary>
/// As in the other records with lists, equality compares the lists by reference: two parts with
/// equal entries in separate lists aren't equal.
/// </summary>
public sealed record PantheonBotSnapshotGearData(bool HasRemoteData, IReadOnlyList<MetaStatModifier> MetaStatModifiers,
    IReadOnlyList<EquippedSGearItemInfo> EquippedSGearItems, IReadOnlyList<EquippedRegularGearItemInfo> EquippedRegularGearItems);

public sealed record PantheonBotSnapshotPetsData(bool HasRemoteData, IReadOnlyList<IPantheonBotSnapshotPetData> Pets,
    IReadOnlyList<IPantheonBotSnapshotPetSlotData> Slots);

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

/// <summary>
/// Builds are kept apart from the pets themselves; PetDefinitionId is what joins a build to its
/// entry in PantheonBotSnapshotPetsData.
/// </summary>
public sealed record PantheonBotSnapshotPetsBuildData(bool HasRemoteData, IReadOnlyList<IPantheonBotSnapshotPetBuildData> PetBuilds);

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

/// <summary>
/// The slots of different heroes share one flat list, so SlotIndex is only meaningful together with
/// HeroId: two heroes can each have a slot 0.
/// </summary>
public sealed record PantheonBotSnapshotPantheonHeroSelectedCardsData(bool HasRemoteData,
    IReadOnlyList<IPantheonBotSnapshotPantheonHeroSelectedCardSlotData> Slots);

public interface IPantheonBotSnapshotPantheonHeroSelectedCardSlotData
{
    string HeroId { get; }
    int SlotIndex { get; }
    string EquippedCardDefinitionId { get; }
}

public sealed record PantheonBotSnapshotPantheonUnitsData(bool HasRemoteData, IReadOnlyList<IPantheonBotSnapshotPantheonUnitData> Units,
    IReadOnlyList<IPantheonBotSnapshotPantheonUnitSlotData> Slots);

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

/// <summary>
/// The numbers differ from those of a slot: State 1 means AvailableForUnlock here but Unlocked for
/// a slot, and an unlocked charm has 2. Cast each to its own enum.
/// </summary>
public interface IPantheonBotSnapshotPantheonUnitModifierData
{
    string DefinitionId { get; }

    /// <summary>An <c>EPantheonUnitModifierState</c>.</summary>
    int State { get; }
}

/// <summary>
/// Unlike the pet and card slots, this one is identified by a definition id and has no index.
/// </summary>
public interface IPantheonBotSnapshotPantheonUnitSlotData
{
    string DefinitionId { get; }
    string EquippedUnitDefinitionId { get; }
}
