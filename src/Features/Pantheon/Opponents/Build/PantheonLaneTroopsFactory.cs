/*
 * Lists the troops of one lane's owner, each with its charm slots. Create takes the unit ids from
 * the snapshot or the player's slots, and CharmSlotsOf looks up the charms for each id. The two
 * ToRuntimeData overloads bring remote and local slots into the same record.
 */
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>The troops that a lane's owner sends into the other lane, with their charms.</summary>
public sealed class PantheonLaneTroopsFactory(IPantheonUnitsService troops, IPantheonUnitDefinitionsProvider definitions)
{
    public List<IPantheonLaneUnitRuntimeData> Create(IPantheonBotSnapshot? snapshot)
    {
        // A snapshot that has troop data but no filled slots gives no troops, not the player's.
        var sent = snapshot is { PantheonUnits.HasRemoteData: true }
            ? snapshot.PantheonUnits.Slots.Select(slot => slot.EquippedUnitDefinitionId)
            : troops.AllSlots.Select(slot => slot.EquippedPantheonUnitServiceItem?.DefinitionId ?? "");
        return
        [
            .. from id in sent
            where id != ""
            let definition = definitions.GetPantheonUnitDefinition(id)
            where definition is { IsUnitDefinitionValid: true }
            select new PantheonLaneUnitRuntimeData(id, definition.GetDefinitionId(), CharmSlotsOf(id, snapshot)),
        ];
    }

    List<IPantheonLaneUnitModifierSlotRuntimeData> CharmSlotsOf(string id, IPantheonBotSnapshot? snapshot)
    {
        // If the snapshot lists no details for a unit, the charms come from the player's unit of
        // the same id, or stay empty if there is none.
        var remote = snapshot is { PantheonUnits.HasRemoteData: true }
            ? snapshot.PantheonUnits.Units.FirstOrDefault(unit => unit.DefinitionId == id)
            : null;
        return remote != null
            ? [.. remote.ModifierSlots.Select(ToRuntimeData)]
            : [.. (troops.GetUnitServiceItem(id)?.AllModifierSlots ?? []).Select(ToRuntimeData)];
    }

    static PantheonLaneUnitModifierSlotRuntimeData ToRuntimeData(IPantheonBotSnapshotPantheonUnitModifierSlotData slot)
    {
        var charmId = slot.EquippedModifierDefinitionId;
        var charm = slot.Modifiers.FirstOrDefault(charm => charm.DefinitionId == charmId);
        // No charm means Unlocked; a charm that the slot's own list lacks means Locked. Stored
        // states are plain numbers, so the enum's values must keep matching them.
        var state = charmId == "" ? EPantheonUnitModifierState.Unlocked
            : (EPantheonUnitModifierState)(charm?.State ?? (int)EPantheonUnitModifierState.Locked);
        return new(slot.SlotIndex, slot.Level, (EPantheonUnitModifierSlotState)slot.State, charmId, state);
    }

    /// <summary>
    /// A level of 0 becomes 1, and a slot without a charm gets an empty id and Locked.
    /// </summary>
    static PantheonLaneUnitModifierSlotRuntimeData ToRuntimeData(IPantheonUnitModifierSlotServiceItem slot) => new(slot.SlotIndex,
        Math.Max(1, slot.Level), slot.State, slot.EquippedModifierServiceItem?.DefinitionId ?? "",
        slot.EquippedModifierServiceItem?.State ?? EPantheonUnitModifierState.Locked);
}
