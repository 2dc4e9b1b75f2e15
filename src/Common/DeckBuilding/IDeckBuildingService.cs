using Brimvale.Common.Data;
using Brimvale.Common.SkillCards;

namespace Brimvale.Common.DeckBuilding;

public enum CardStatus { Equipped, Purchased, Unlockable, Locked }

/// <summary>The decks that players put together themselves, for heroes who use the deck builder.</summary>
public interface IDeckBuildingService : IRepositoryContainer
{
    event Action? OnCardUnlocked;
    event Action? OnCardShown;

    /// <summary>The slots that a deck starts with.</summary>
    int InitialEquippedCards { get; }

    /// <summary>The most slots that a deck can have.</summary>
    int EquippedCardsQuantity { get; }

    void WhenLoaded(Action action);
    int GetSlotsAmount(string heroId);
    void SetSlotsAmount(string heroId, int amount);
    CardStatus GetCardStatus(string cardId, string heroId);
    void SetCardUnlock(string cardId, bool isUnlocked);
    bool GetIsCardShown(string cardId);
    void SetIsCardShown(string cardId, bool isShown);
    int GetLastSlotShown(string heroId);
    void SetLastSlotShown(string heroId, int slotShown);
    IDeckBuildingHeroServiceItem GetHeroServiceItem(string heroId);

    bool IsOwned(string cardId, string heroId) => GetCardStatus(cardId, heroId) <= CardStatus.Purchased;
}

/// <summary>The deck of one hero.</summary>
public interface IDeckBuildingHeroServiceItem
{
    /// <summary>One entry a slot; null where it is empty.</summary>
    List<ISkillCardDefinition?> GetEquippedCards();

    /// <summary>Null empties the slot.</summary>
    void EquipCard(string? cardId, int index);

    /// <summary>The part of the deck that the player cannot change.</summary>
    List<ISkillCardDefinition> GetAllNonDeckBuildingCards();

    /// <summary>Fills open slots with spare cards. The first call, and a forced one, unlock the cards that a hero starts with.</summary>
    void AutoEquipEmptySlots(bool forceReset);
}
