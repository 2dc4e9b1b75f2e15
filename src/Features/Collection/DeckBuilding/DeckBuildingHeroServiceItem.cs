/*
 * Reads and changes the deck of one hero. Slots are stored as card ids and turned back into
 * definitions by CardIn, which searches only the hero's current deck-building cards.
 * AutoEquipEmptySlots fills open slots with spare cards.
 */
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.DeckBuilding;

sealed class DeckBuildingHeroServiceItem(string heroId, IDeckBuildingService service, DeckBuildingRepository repository,
    IHeroDecksService decks) : IDeckBuildingHeroServiceItem
{
    bool _checkedDefaultUnlock;

    IReadOnlyList<ISkillCardDefinition> Cards => decks.GetDeckBuildingCardsForHeroDefinition(heroId);

    public List<ISkillCardDefinition?> GetEquippedCards()
    {
        // This read can also write: with 3 open slots of 6, cards left at indexes 3 to 5 are taken
        // out first and become spare again.
        for (var slot = repository.GetSlotsAmount(heroId); slot < service.EquippedCardsQuantity; slot++)
        {
            if (!string.IsNullOrEmpty(repository.GetEquippedCardId(heroId, slot))) EquipCard(null, slot);
        }

        return [.. Enumerable.Range(0, service.EquippedCardsQuantity).Select(CardIn)];
    }

    public void EquipCard(string? cardId, int index) => repository.EquipCard(heroId, cardId, index);

    public List<ISkillCardDefinition> GetAllNonDeckBuildingCards() =>
        [.. decks.GetSkillCardsForHeroDefinition(heroId, CardStatus.Equipped).Except(Cards)];

    public void AutoEquipEmptySlots(bool forceReset)
    {
        if (!repository.IsLoaded()) return;
        if (forceReset || !_checkedDefaultUnlock) UnlockDefaultCards();

        // A slot whose card has left the hero's list counts as empty: the player has no way to fill it.
        for (var slot = 0; slot < repository.GetSlotsAmount(heroId); slot++)
        {
            if (CardIn(slot) != null) continue;
            // No spare card for this slot means none for the later ones. As slots are filled from
            // 0 upwards, the stored list reaches at least up to this slot, so a card that has to
            // be appended still lands at this index.
            if (Cards.FirstOrDefault(IsSpare) is not { } spare) return;
            EquipCard(spare.GetDefinitionId(), slot);
        }
    }

    void UnlockDefaultCards()
    {
        // Writes to the repository directly, so the service's OnCardUnlocked is not raised.
        foreach (var card in Cards.Where(card => card.IsUnlockedByDefault())) repository.SetCardUnlock(card.GetDefinitionId(), true);
        _checkedDefaultUnlock = true;
    }

    bool IsSpare(ISkillCardDefinition card) => service.GetCardStatus(card.GetDefinitionId(), heroId) == CardStatus.Purchased;

    ISkillCardDefinition? CardIn(int slot) =>
        Cards.FirstOrDefault(card => card.GetDefinitionId() == repository.GetEquippedCardId(heroId, slot));
}
