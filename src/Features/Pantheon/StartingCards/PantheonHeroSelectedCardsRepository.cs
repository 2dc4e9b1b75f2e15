/*
 * Gives access to the saved card slots and keeps one record for each pair of hero id and slot
 * index. Callers get thin items over the records, and an item's setter comes back to this
 * repository to make the change.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonHeroSelectedCardsRepository(IDataHandler handler, PantheonHeroSelectedCardsData data, ILog log)
    : DataRepository<PantheonHeroSelectedCardsData>(handler, data)
{
    /// <summary>
    /// The wrappers are new on each call but share the records, so a change made through one is
    /// seen through the others.
    /// </summary>
    public List<PantheonHeroSelectedCardSlotRepositoryItem> GetSelectedCardSlots() =>
        _data.HeroSelectedCardSlots.ConvertAll(slot => new PantheonHeroSelectedCardSlotRepositoryItem(slot, this));

    /// <summary>A slot that exists gets the card.</summary>
    public PantheonHeroSelectedCardSlotRepositoryItem CreateAndAddHeroSelectedCardSlotRepositoryItem(
        string heroId, int slotIndex, string equippedCardDefinitionId)
    {
        // Looked up first, because adding blindly would give the same hero and index a second
        // record.
        var slot = _data.HeroSelectedCardSlots.Find(each => each.IsFor(heroId, slotIndex));
        if (slot == null) _data.HeroSelectedCardSlots.Add(slot = new(heroId, slotIndex, equippedCardDefinitionId));
        slot.EquippedCardDefinitionId = equippedCardDefinitionId;
        Save();
        return new(slot, this);
    }

    /// <summary>
    /// Lets an item pass a field of its record by reference, so that the write goes through the
    /// base class's Change.
    /// </summary>
    internal void Set<T>(ref T field, T value) => Change(ref field, value);

    protected override void OnDataFound()
    {
        var slots = _data.HeroSelectedCardSlots;
        var before = slots.Count;
        // The first record of each key stays: if slot 0 of a hero is saved with x and again with
        // y, x is kept.
        _data.HeroSelectedCardSlots = [.. slots.DistinctBy(slot => (slot.HeroId, slot.SlotIndex))];
        if (_data.HeroSelectedCardSlots.Count == before) return;
        log.Warning($"[PantheonHeroSelectedCardsRepo] Deduplicated data: {before} -> {_data.HeroSelectedCardSlots.Count}");
    }
}

/// <summary>The saved record of one of a hero's slots for a card.</summary>
public sealed class PantheonHeroSelectedCardSlotRepositoryItem(
    PantheonHeroSelectedCardSlotData data, PantheonHeroSelectedCardsRepository repository)
{
    public string GetHeroId() => data.HeroId;
    public int GetSlotIndex() => data.SlotIndex;
    public string? GetEquippedCardDefinitionId() => data.EquippedCardDefinitionId;

    public void SetEquippedCardDefinitionId(string? cardDefinitionId) =>
        repository.Set(ref data.EquippedCardDefinitionId, cardDefinitionId);
}
