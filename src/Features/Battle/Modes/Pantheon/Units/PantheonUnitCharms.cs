/*
 * Adds the charms of a troop to the stats of the unit that fights for it, one modifier per charm
 * in use. ApplyTo chooses between two sources: the other owner's lane data, read by ApplyRemote,
 * and the troop in this game's barracks, read by ApplyOwn. Both walk the slots and end in Add,
 * which turns a slot's level into a value.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>What the charms of a lane's troops add to their stats. The troops belong to the other lane's owner.</summary>
public sealed class PantheonUnitCharms(IPantheonLaneLevelBehaviour lane, IPantheonService league, IPantheonUnitsService barracks,
    IPantheonUnitDefinitionsProvider definitions, IPantheonCheatsService cheats)
{
    const string SourcePrefix = "pantheon_modifier_";

    /// <summary>
    /// Remote data is asked for only on a lane that is not the bot's, and only while the cheat does
    /// not forbid it. Where it is absent the barracks decide, and there a troop counts only if it
    /// is equipped.
    /// </summary>
    public void ApplyTo(RuntimeStatsContainer stats, string unitDefinitionId)
    {
        if (!lane.IsBot && !cheats.IgnoreRemoteBotData && league.GetBotLaneUnitRuntimeData(unitDefinitionId) is { } remote)
            ApplyRemote(stats, remote);
        else if (definitions.GetPantheonUnitDefinitionByUnitDefinitionId(unitDefinitionId) is { } definition
            && barracks.GetUnitServiceItem(definition.GetDefinitionId(), logErrorIfNotFound: false) is { IsEquipped: true } troop)
            ApplyOwn(stats, troop);
    }

    static void ApplyOwn(RuntimeStatsContainer stats, IPantheonUnitServiceItem troop)
    {
        foreach (var slot in troop.AllModifierSlots)
        {
            if (slot is { IsUnlocked: true, EquippedModifierServiceItem: { IsUnlocked: true } charm }) Add(stats, charm, slot.Level);
        }
    }

    // The opponent's choices and levels, with this game's values.
    void ApplyRemote(RuntimeStatsContainer stats, IPantheonLaneUnitRuntimeData remote)
    {
        // The remote data holds ids, states and levels but no values, so the troop and its charms
        // are looked up here. An unknown troop adds nothing; an unknown slot or charm skips just
        // that slot.
        if (barracks.GetUnitServiceItem(remote.PantheonUnitDefinitionId) is not { } troop) return;

        foreach (var slot in remote.ModifierSlots)
        {
            if (slot is { State: EPantheonUnitModifierSlotState.Unlocked, EquippedModifierState: EPantheonUnitModifierState.Unlocked }
                && slot.EquippedModifierDefinitionId != ""
                && troop.GetUnitModifierSlotServiceItem(slot.SlotIndex)?
                    .GetModifierServiceItem(slot.EquippedModifierDefinitionId) is { } charm)
                Add(stats, charm, slot.Level);
        }
    }

    static void Add(RuntimeStatsContainer stats, IPantheonUnitModifierServiceItem charm, int level)
    {
        // Guards ValueAtLevel, which is thus asked only for level 1 or more and with at least one
        // value to choose from.
        if (level < 1 || charm.Definition.PerLevelModifierValues.Count == 0) return;

        var modifier = charm.Definition.ModifierDefinition.Modifier;
        stats.AddModifier(modifier.StatAttribute, charm.Definition.ValueAtLevel(level), modifier.Type, SourcePrefix + charm.DefinitionId);
    }
}
