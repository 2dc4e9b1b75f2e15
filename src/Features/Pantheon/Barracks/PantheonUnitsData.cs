/*
 * Defines the saved document of units, their modifier slots and modifiers, and the places where
 * units stand, and how two such documents become one. The merge matches records by id, or by index
 * for modifier slots, and works down from unit to slot to modifier. Records that only the other
 * document has are taken over by reference, not copied, so a later change to them shows in both
 * documents.
 */
using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Data;
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon;

/// <summary>Other players' games read this document too, to build an opponent's troops: put nothing personal here.</summary>
public sealed class PantheonUnitsData : BaseData
{
    public List<PantheonUnitData> Units = [];
    public List<PantheonUnitSlotData> Slots = [];
    public PantheonModifiersGeneralData ModifiersGeneralData = new();

    public override void MergeWith(BaseData data)
    {
        // Another kind of data throws an InvalidCastException here, before anything has changed.
        var other = (PantheonUnitsData)data;
        foreach (var theirs in other.Units)
        {
            if (Units.Find(unit => unit.DefinitionId == theirs.DefinitionId) is { } own) own.MergeWith(theirs);
            else Units.Add(theirs);
        }

        foreach (var theirs in other.Slots)
        {
            // The other document's choice of unit wins unless it's empty; then the own one stays.
            if (Slots.Find(slot => slot.DefinitionId == theirs.DefinitionId) is not { } own) Slots.Add(theirs);
            else if (theirs.EquippedUnitDefinitionId != "") own.EquippedUnitDefinitionId = theirs.EquippedUnitDefinitionId;
        }

        var seen = ModifiersGeneralData.SeenModifiers;
        // Union drops duplicates, so a charm seen in both documents is listed once.
        ModifiersGeneralData.SeenModifiers = [.. seen.Union(other.ModifiersGeneralData.SeenModifiers)];
    }
}

public sealed class PantheonModifiersGeneralData
{
    /// <summary>The charms whose mark as new the player has seen.</summary>
    public List<string> SeenModifiers = [];
}

public sealed class PantheonUnitData(string definitionId, EPantheonUnitState state)
{
    public string DefinitionId = definitionId;
    public EPantheonUnitState State = state;
    public bool IsFavorite;
    public bool HasNewNotification;
    public List<PantheonUnitModifierSlotData> ModifierSlots = [];

    public void MergeWith(PantheonUnitData other)
    {
        // States are compared by enum value, so the order of the enum's members decides which one
        // wins.
        if (other.State > State) State = other.State;
        // A mark set on either side is kept, even where the other side has it cleared.
        IsFavorite |= other.IsFavorite;
        HasNewNotification |= other.HasNewNotification;
        foreach (var theirs in other.ModifierSlots)
        {
            if (ModifierSlots.Find(slot => slot.SlotIndex == theirs.SlotIndex) is { } own) own.MergeWith(theirs);
            else ModifierSlots.Add(theirs);
        }
    }
}

public sealed class PantheonUnitModifierSlotData(int slotIndex, EPantheonUnitModifierSlotState state)
{
    public int SlotIndex = slotIndex;
    [Range(1, 100)] public int Level = 1;
    public EPantheonUnitModifierSlotState State = state;

    /// <summary>Empty without a charm.</summary>
    public string? EquippedModifierDefinitionId = "";

    public List<PantheonUnitModifierData> Modifiers = [];

    public void MergeWith(PantheonUnitModifierSlotData other)
    {
        if (other.State > State) State = other.State;
        // Tested after the states are merged, so a slot unlocked only in the other document can
        // take its level and charm too. Levels 2 and 5 give 5, while a slot locked on both sides
        // keeps its own.
        if (State == EPantheonUnitModifierSlotState.Unlocked)
        {
            // Unlike in the places for units, the own charm wins here and the other document only
            // fills a gap.
            if (string.IsNullOrEmpty(EquippedModifierDefinitionId)) EquippedModifierDefinitionId = other.EquippedModifierDefinitionId;
            Level = Math.Max(Level, other.Level);
        }

        // Runs for locked slots too, and can raise a modifier's state but not lower it.
        foreach (var theirs in other.Modifiers)
        {
            if (Modifiers.Find(modifier => modifier.DefinitionId == theirs.DefinitionId) is not { } own) Modifiers.Add(theirs);
            else if (theirs.State > own.State) own.State = theirs.State;
        }
    }
}

public sealed class PantheonUnitModifierData(string definitionId)
{
    public string DefinitionId = definitionId;

    /// <summary>Whether it could be bought is worked out, not saved.</summary>
    public EPantheonUnitModifierState State;
}

public sealed class PantheonUnitSlotData(string definitionId, string equippedUnitDefinitionId)
{
    public string DefinitionId = definitionId;

    /// <summary>Empty without a troop.</summary>
    public string EquippedUnitDefinitionId = equippedUnitDefinitionId;
}
