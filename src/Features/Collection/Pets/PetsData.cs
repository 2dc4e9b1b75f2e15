/*
 * Holds the saved pets, known by definition id, and the saved slots, known by index, and merges
 * another copy of the save into this one. For a pet on both sides the merge keeps the higher value
 * field by field. A slot keeps its own pet and takes the other side's only when it is empty and
 * that pet is not in the team here. Records missing on this side are added.
 */
using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Data;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Pets;

/// <summary>Other players' games read this document too, to build an opponent's pets.</summary>
public sealed class PetsData : BaseData
{
    public List<PetData> Pets = [];
    public List<PetSlotData> Slots = [];

    public override void MergeWith(BaseData data)
    {
        var other = (PetsData)data;
        foreach (var theirs in other.Pets)
        {
            // A pet unknown here is taken over as the same object, so both documents share that
            // record afterwards.
            if (Pets.Find(pet => pet.DefinitionId == theirs.DefinitionId) is { } own) own.MergeWith(theirs);
            else Pets.Add(theirs);
        }

        foreach (var theirs in other.Slots) MergeSlot(theirs);
    }

    void MergeSlot(PetSlotData theirs)
    {
        var own = Slots.Find(slot => slot.SlotIndex == theirs.SlotIndex);
        if (own == null) Slots.Add(own = new PetSlotData(theirs.SlotIndex));
        own.UnlockAnimationShowed |= theirs.UnlockAnimationShowed;

        // Looks through all own slots: with pet A in slot 0 here and in slot 1 there, slot 1 stays
        // as it is and A is not equipped twice.
        var isInTheTeam = Slots.Exists(slot => slot.EquippedPetDefinitionId == theirs.EquippedPetDefinitionId);
        if (string.IsNullOrEmpty(own.EquippedPetDefinitionId) && !isInTheTeam) own.EquippedPetDefinitionId = theirs.EquippedPetDefinitionId;
    }
}

public sealed class PetData(string definitionId)
{
    public string DefinitionId = definitionId;
    [Range(1, 100)] public int Level = 1;

    /// <summary>Copies held, which pay for levels.</summary>
    [Range(0, int.MaxValue)] public int CopiesAmount;

    public bool ShowInHub = true;
    public EPetState State;

    /// <summary>The highest level from which it was ever refunded. The levels up to there have paid their stars.</summary>
    [Range(1, 100)] public int HighestLevel = 1;

    /// <summary>
    /// Fields are judged one by one, so the result can mix both sides: level 10 with 5 copies and
    /// level 8 with 40 copies give level 10 with 40 copies.
    /// </summary>
    public void MergeWith(PetData other)
    {
        Level = Math.Max(Level, other.Level);
        HighestLevel = Math.Max(HighestLevel, other.HighestLevel);
        CopiesAmount = Math.Max(CopiesAmount, other.CopiesAmount);
        ShowInHub |= other.ShowInHub;
        // Relies on the numeric order of EPetState: the higher value wins, so reordering the enum
        // changes merges.
        if (other.State > State) State = other.State;
    }
}

public sealed class PetSlotData(int slotIndex)
{
    public string? EquippedPetDefinitionId = "";
    public int SlotIndex = slotIndex;
    public bool UnlockAnimationShowed;
}
