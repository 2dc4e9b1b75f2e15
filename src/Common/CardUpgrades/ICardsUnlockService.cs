namespace Brimvale.Common.CardUpgrades;

public enum CardUnlockType { PlayerLevel, MainChapter, MainChapterOnLose, MainChapterIfAttemptOverOne, Collect }

/// <summary>Which cards the player has earned. Chapters are numbered from 1.</summary>
public interface ICardsUnlockService
{
    event Action<ICardsUnlockServiceItem>? OnCardUnlocked;

    /// <summary>A card without a rule is unlocked.</summary>
    bool IsUnlocked(string definitionId);

    /// <summary>The card of that rule, if it was still locked when the game started.</summary>
    ICardsUnlockServiceItem? UnlockableCardForParameters(CardUnlockType unlockType, int parameter);

    /// <summary>Won chapters and player levels unlock their cards by themselves; losses have to be told here.</summary>
    void TryUnlockForParameters(CardUnlockType unlockType, int parameter);
}
