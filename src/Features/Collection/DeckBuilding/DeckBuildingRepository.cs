/*
 * Reads and writes the saved decks and card flags. Getters use FindHero and FindCard, which create
 * nothing, while setters use Hero and Card, which add a missing entry. EquipCard edits the slot
 * list and saves it itself; the other setters pass a reference to the stored field to Change.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.DeckBuilding;

/// <summary>What has no entry reads as its default, and gets one when it is written.</summary>
public sealed class DeckBuildingRepository(IDataHandler handler, DeckBuildingDatas data) : DataRepository<DeckBuildingDatas>(handler, data)
{
    public bool IsUnlocked(string cardId) => FindCard(cardId)?.IsUnlocked == true;
    public void SetCardUnlock(string cardId, bool unlocked) => Change(ref Card(cardId).IsUnlocked, unlocked);
    public bool GetCardIsShown(string cardId) => FindCard(cardId)?.IsShown == true;
    public void SetCardShown(string cardId, bool shown) => Change(ref Card(cardId).IsShown, shown);
    /// <summary>
    /// Gives at least 1, even if the save holds 0.
    /// </summary>
    public int GetSlotsAmount(string heroId) => Math.Max(1, FindHero(heroId)?.SlotUnlocked ?? 1);
    public void SetSlotsAmount(string heroId, int amount) => Change(ref Hero(heroId).SlotUnlocked, amount);
    public int GetLastSlotShown(string heroId) => FindHero(heroId)?.LastSlotShown ?? 0;
    public void SetLastSlotShown(string heroId, int lastSlotShown) => Change(ref Hero(heroId).LastSlotShown, lastSlotShown);
    public string? GetEquippedCardId(string heroId, int index) => FindHero(heroId)?.EquippedCardIds.ElementAtOrDefault(index);
    /// <summary>
    /// Searches the whole list, so a card in a slot that is not open counts as equipped until that
    /// slot is emptied.
    /// </summary>
    public bool IsEquipped(string heroId, string cardId) => FindHero(heroId)?.EquippedCardIds.Contains(cardId) == true;

    /// <summary>A card sits in one slot at most. An index past the end of the list means the next free place.</summary>
    public void EquipCard(string heroId, string? cardId, int index)
    {
        var slots = Hero(heroId).EquippedCardIds;
        // A card already in the deck stays where it is: equipping it at another index does not
        // move it. Null passes, which is how a slot is emptied.
        if (!string.IsNullOrEmpty(cardId) && slots.Contains(cardId)) return;

        if (index < slots.Count) slots[index] = cardId;
        else slots.Add(cardId);
        Save();
    }

    DeckBuildingHeroData? FindHero(string heroId) => _data.HeroesData.GetValueOrDefault(heroId);
    DeckBuildingCardData? FindCard(string cardId) => _data.CardsData.GetValueOrDefault(cardId);
    /// <summary>
    /// The new entry goes into the dictionary before it is returned, otherwise changes to it would
    /// be lost.
    /// </summary>
    DeckBuildingHeroData Hero(string heroId) => FindHero(heroId) ?? (_data.HeroesData[heroId] = new());
    DeckBuildingCardData Card(string cardId) => FindCard(cardId) ?? (_data.CardsData[cardId] = new());
}
