using Brimvale.Common.Data;

namespace Brimvale.Common.DeckBuilding;

public enum CardStatus { Equipped, Purchased, Unlockable, Locked }

/// <summary>The decks that players put together themselves, for heroes who use the deck builder.</summary>
public interface IDeckBuildingService : IRepositoryContainer
{
    /// <summary>The slots that a deck starts with.</summary>
    int InitialEquippedCards { get; }

    /// <summary>The most slots that a deck can have.</summary>
    int EquippedCardsQuantity { get; }

    int GetSlotsAmount(string heroId);
    void SetSlotsAmount(string heroId, int amount);
    CardStatus GetCardStatus(string cardId, string heroId);
    void SetCardUnlock(string cardId, bool isUnlocked);
    void SetIsCardShown(string cardId, bool isShown);
}
