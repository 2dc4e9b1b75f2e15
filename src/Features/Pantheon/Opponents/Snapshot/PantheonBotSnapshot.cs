using Brimvale.Common.Gear;
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon.Opponents;

public sealed record PantheonBotSnapshot(string SourceUserId, IPantheonBotSnapshotBlueStarsData BlueStars,
    IPantheonBotSnapshotHeroData Hero, IPantheonBotSnapshotGearData Gear, IPantheonBotSnapshotPetsData Pets,
    IPantheonBotSnapshotPetsBuildData PetsBuild,
    IPantheonBotSnapshotPantheonHeroSelectedCardsData PantheonHeroSelectedCards, IPantheonBotSnapshotPantheonUnitsData PantheonUnits)
    : IPantheonBotSnapshot
{
    public long? Glory { get; init; }
}

public sealed record PantheonBotSnapshotBlueStarsData(long Amount) : IPantheonBotSnapshotBlueStarsData;

public sealed record PantheonBotSnapshotHeroData(bool HasRemoteData, int SelectedHeroLevel,
    IReadOnlyList<IPantheonBotSnapshotHeroPerkData> Perks) : IPantheonBotSnapshotHeroData;

public sealed record PantheonBotSnapshotHeroPerkData(string HeroDefinitionId, string PerkId, bool IsEquipped)
    : IPantheonBotSnapshotHeroPerkData;

public sealed record PantheonBotSnapshotGearData(bool HasRemoteData, IReadOnlyList<MetaStatModifier> MetaStatModifiers,
    IReadOnlyList<EquippedSGearItemInfo> EquippedSGearItems, IReadOnlyList<EquippedRegularGearItemInfo> EquippedRegularGearItems)
    : IPantheonBotSnapshotGearData;

public sealed record PantheonBotSnapshotPetsData(bool HasRemoteData, IReadOnlyList<IPantheonBotSnapshotPetData> Pets,
    IReadOnlyList<IPantheonBotSnapshotPetSlotData> Slots) : IPantheonBotSnapshotPetsData;

public sealed record PantheonBotSnapshotPetData(string DefinitionId, int Level, int State) : IPantheonBotSnapshotPetData;

public sealed record PantheonBotSnapshotPetSlotData(int SlotIndex, string EquippedPetDefinitionId) : IPantheonBotSnapshotPetSlotData;

public sealed record PantheonBotSnapshotPetsBuildData(bool HasRemoteData, IReadOnlyList<IPantheonBotSnapshotPetBuildData> PetBuilds)
    : IPantheonBotSnapshotPetsBuildData;

public sealed record PantheonBotSnapshotPetBuildData(string PetDefinitionId,
    IReadOnlyList<IPantheonBotSnapshotPetBuildSlotData> CurrentBuildSlots) : IPantheonBotSnapshotPetBuildData;

public sealed record PantheonBotSnapshotPetBuildSlotData(int BuildSlotIndex, string EquippedBuildStatId, string EquippedBuildStatGradeId,
    float EquippedBuildStatPercentile) : IPantheonBotSnapshotPetBuildSlotData;

public sealed record PantheonBotSnapshotPantheonHeroSelectedCardsData(bool HasRemoteData,
    IReadOnlyList<IPantheonBotSnapshotPantheonHeroSelectedCardSlotData> Slots) : IPantheonBotSnapshotPantheonHeroSelectedCardsData;

public sealed record PantheonBotSnapshotPantheonHeroSelectedCardSlotData(string HeroId, int SlotIndex, string EquippedCardDefinitionId)
    : IPantheonBotSnapshotPantheonHeroSelectedCardSlotData;

public sealed record PantheonBotSnapshotPantheonUnitsData(bool HasRemoteData, IReadOnlyList<IPantheonBotSnapshotPantheonUnitData> Units,
    IReadOnlyList<IPantheonBotSnapshotPantheonUnitSlotData> Slots) : IPantheonBotSnapshotPantheonUnitsData;

public sealed record PantheonBotSnapshotPantheonUnitData(string DefinitionId,
    IReadOnlyList<IPantheonBotSnapshotPantheonUnitModifierSlotData> ModifierSlots) : IPantheonBotSnapshotPantheonUnitData;

public sealed record PantheonBotSnapshotPantheonUnitModifierSlotData(int SlotIndex, int Level, int State,
    string EquippedModifierDefinitionId, IReadOnlyList<IPantheonBotSnapshotPantheonUnitModifierData> Modifiers)
    : IPantheonBotSnapshotPantheonUnitModifierSlotData;

public sealed record PantheonBotSnapshotPantheonUnitModifierData(string DefinitionId, int State)
    : IPantheonBotSnapshotPantheonUnitModifierData;

public sealed record PantheonBotSnapshotPantheonUnitSlotData(string DefinitionId, string EquippedUnitDefinitionId)
    : IPantheonBotSnapshotPantheonUnitSlotData;
