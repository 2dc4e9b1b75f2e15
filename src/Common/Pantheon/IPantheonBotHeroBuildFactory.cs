using Brimvale.Common.Gear;
using Brimvale.Common.Pets;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Units;

namespace Brimvale.Common.Pantheon;

/// <summary>Makes the hero of a lane, with all that they bring to the match.</summary>
public interface IPantheonBotHeroBuildFactory
{
    /// <summary>The player's lane is made from their own save, the other from the current snapshot.</summary>
    IPantheonBotHeroBuildContext CreateBuildContext(string heroDefinitionId, bool isBotLane);
}

/// <summary>A lane's hero at the start of a match.</summary>
public interface IPantheonBotHeroBuildContext
{
    UnitWithStats HeroUnitWithStats { get; }

    /// <summary>One for each pet that they own or have equipped.</summary>
    IReadOnlyList<UnitWithStats> PetUnitsWithStats { get; }

    IReadOnlyList<PetMetaData> EquippedPetsMetaData { get; }

    /// <summary>The cards that the hero begins with.</summary>
    IReadOnlyList<ISkillCardDefinition> PreselectedSkillCards { get; }

    IReadOnlyList<ISkillCardDefinition> PermaCards { get; }

    /// <summary>The troops that they send into the other lane.</summary>
    IReadOnlyList<IPantheonLaneUnitRuntimeData> BotLaneUnitRuntimeData { get; }

    IReadOnlyList<EquippedSGearItemInfo> EquippedSGearItems { get; }
    IReadOnlyList<EquippedRegularGearItemInfo> EquippedRegularGearItems { get; }

    /// <summary>Something of it comes from another player.</summary>
    bool UsedSnapshot { get; }

    string SourceUserId { get; }
}

/// <summary>A troop as its owner has equipped it.</summary>
public interface IPantheonLaneUnitRuntimeData
{
    string PantheonUnitDefinitionId { get; }
    string UnitDefinitionId { get; }
    IReadOnlyList<IPantheonLaneUnitModifierSlotRuntimeData> ModifierSlots { get; }
}

/// <summary>A troop's slot for a charm.</summary>
public interface IPantheonLaneUnitModifierSlotRuntimeData
{
    int SlotIndex { get; }
    int Level { get; }
    EPantheonUnitModifierSlotState State { get; }

    /// <summary>Empty without a charm.</summary>
    string EquippedModifierDefinitionId { get; }

    EPantheonUnitModifierState EquippedModifierState { get; }
}
