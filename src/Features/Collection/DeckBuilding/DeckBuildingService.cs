/*
 * Passes deck and card state through to the repository and adds card status, one item per hero and
 * change events. The card setters store first and raise their event afterwards, so handlers read
 * the new value.
 */
using Brimvale.Common.DeckBuilding;

namespace Brimvale.Features.DeckBuilding;

public sealed class DeckBuildingService(DeckBuildingConfig config, DeckBuildingRepository repository, Lazy<IHeroDecksService> decks)
    : IDeckBuildingService
{
    /// <summary>
    /// Items are kept because each remembers that its default cards were unlocked; a fresh one
    /// would repeat that step.
    /// </summary>
    readonly Dictionary<string, DeckBuildingHeroServiceItem> _heroItems = [];

    public event Action? OnCardUnlocked;
    public event Action? OnCardShown;

    public int InitialEquippedCards => config.InitialEquippedCards;
    public int EquippedCardsQuantity => config.EquippedCardsQuantity;

    public bool IsLoaded() => repository.IsLoaded();
    public void WhenLoaded(Action action) => repository.WhenLoaded(action);
    public int GetSlotsAmount(string heroId) => repository.GetSlotsAmount(heroId);
    public void SetSlotsAmount(string heroId, int amount) => repository.SetSlotsAmount(heroId, amount);
    public int GetLastSlotShown(string heroId) => repository.GetLastSlotShown(heroId);
    public void SetLastSlotShown(string heroId, int slotShown) => repository.SetLastSlotShown(heroId, slotShown);
    public bool GetIsCardShown(string cardId) => repository.GetCardIsShown(cardId);

    public IDeckBuildingHeroServiceItem GetHeroServiceItem(string heroId) =>
        _heroItems.GetValueOrDefault(heroId) ?? (_heroItems[heroId] = new(heroId, this, repository, decks.Value));

    /// <summary>
    /// Locked wins even if the id sits in a slot. Purchased means unlocked but in none of this
    /// hero's slots, so a card can be Equipped for one hero and Purchased for another.
    /// </summary>
    public CardStatus GetCardStatus(string cardId, string heroId) => !repository.IsUnlocked(cardId) ? CardStatus.Locked
        : repository.IsEquipped(heroId, cardId) ? CardStatus.Equipped
        : CardStatus.Purchased;

    public void SetCardUnlock(string cardId, bool isUnlocked)
    {
        repository.SetCardUnlock(cardId, isUnlocked);
        // Raised on each call, also when the flag did not change or was set to false.
        OnCardUnlocked?.Invoke();
    }

    public void SetIsCardShown(string cardId, bool isShown)
    {
        repository.SetCardShown(cardId, isShown);
        OnCardShown?.Invoke();
    }
}
