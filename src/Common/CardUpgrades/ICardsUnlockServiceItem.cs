using Brimvale.Common.Definitions;
using Brimvale.Common.SkillCards;

namespace Brimvale.Common.CardUpgrades;

/// <summary>A card that has to be unlocked before it is offered.</summary>
public interface ICardsUnlockServiceItem : IDefinitionIdProvider
{
    ISkillCardDefinition Card { get; }

    /// <summary>One of the player's heroes has it in a deck; other cards are unlocked without a word.</summary>
    bool IsForOwnedHero { get; }

    bool GetUnlocked();
    bool FitParameters(CardUnlockType unlockType, int unlockParameter);
    void Unlock();
}
