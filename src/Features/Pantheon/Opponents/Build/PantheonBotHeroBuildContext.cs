/*
 * Carries a finished hero build as plain records, filled by PantheonBotHeroBuildFactory and, for
 * the troops and their charms, by PantheonLaneTroopsFactory. The records check nothing, so their
 * makers must see to valid values.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Pets;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Units;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>
/// SourceUserId is filled whenever there was a snapshot, even if UsedSnapshot is false because no
/// part of it counted.
/// </summary>
public sealed record PantheonBotHeroBuildContext(UnitWithStats HeroUnitWithStats, IReadOnlyList<UnitWithStats> PetUnitsWithStats,
    IReadOnlyList<PetMetaData> EquippedPetsMetaData, IReadOnlyList<ISkillCardDefinition> PreselectedSkillCards,
    IReadOnlyList<ISkillCardDefinition> PermaCards, IReadOnlyList<IPantheonLaneUnitRuntimeData> BotLaneUnitRuntimeData,
    IReadOnlyList<EquippedSGearItemInfo> EquippedSGearItems, IReadOnlyList<EquippedRegularGearItemInfo> EquippedRegularGearItems,
    bool UsedSnapshot, string SourceUserId) : IPantheonBotHeroBuildContext;

/// <summary>
/// The first id is the one from the slot, the second the one its definition reports.
/// </summary>
public sealed record PantheonLaneUnitRuntimeData(string PantheonUnitDefinitionId, string UnitDefinitionId,
    IReadOnlyList<IPantheonLaneUnitModifierSlotRuntimeData> ModifierSlots) : IPantheonLaneUnitRuntimeData;

public sealed record PantheonLaneUnitModifierSlotRuntimeData(int SlotIndex, int Level, EPantheonUnitModifierSlotState State,
    string EquippedModifierDefinitionId, EPantheonUnitModifierState EquippedModifierState) : IPantheonLaneUnitModifierSlotRuntimeData;
