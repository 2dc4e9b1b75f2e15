/*
 * Saved form of the heroes' starting cards: a flat list of slots, each identified by hero id and
 * slot index and holding a card id.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.Pantheon;

/// <summary>Other players' games read this document too, to build an opponent's deck: put nothing personal here.</summary>
public sealed class PantheonHeroSelectedCardsData : BaseData
{
    public List<PantheonHeroSelectedCardSlotData> HeroSelectedCardSlots = [];

    public override void MergeWith(BaseData data)
    {
        foreach (var theirs in ((PantheonHeroSelectedCardsData)data).HeroSelectedCardSlots)
        {
            // On a shared key the incoming card wins, even when it is empty. With own slot 0
            // holding x, and theirs holding y in slot 0 and z in slot 1, the result is y and z.
            // Slots found only here stay.
            if (HeroSelectedCardSlots.Find(slot => slot.IsFor(theirs.HeroId, theirs.SlotIndex)) is { } own) own.MergeWith(theirs);
            else HeroSelectedCardSlots.Add(theirs);
        }
    }
}

public sealed class PantheonHeroSelectedCardSlotData(string heroId, int slotIndex, string? equippedCardDefinitionId)
{
    public string HeroId = heroId;
    public int SlotIndex = slotIndex;

    /// <summary>Empty without a card.</summary>
    public string? EquippedCardDefinitionId = equippedCardDefinitionId;

    public bool IsFor(string heroId, int slotIndex) => (HeroId, SlotIndex) == (heroId, slotIndex);
    public void MergeWith(PantheonHeroSelectedCardSlotData other) => EquippedCardDefinitionId = other.EquippedCardDefinitionId;
}
