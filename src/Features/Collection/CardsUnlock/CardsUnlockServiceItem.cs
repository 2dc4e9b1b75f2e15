/*
 * Ties one unlock rule to the saved state of its card. It holds no flag of its own, so two rules
 * for the same card share one state.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.CardsUnlock;

sealed class CardsUnlockServiceItem(CardUnlockConfig rule, CardsUnlockRepository repository, Action<ICardsUnlockServiceItem> onUnlocked,
    Predicate<ISkillCardDefinition> isForOwnedHero) : ICardsUnlockServiceItem
{
    public CardUnlockConfig Rule => rule;

    public ISkillCardDefinition Card => rule.Card;

    public bool IsForOwnedHero => isForOwnedHero(rule.Card);

    public string GetDefinitionId() => rule.Card.Id;

    public bool GetUnlocked() => repository.GetUnlocked(rule.Card.Id);

    public bool FitParameters(CardUnlockType unlockType, int unlockParameter) =>
        rule.UnlockType == unlockType && rule.Parameter == unlockParameter;

    public void Unlock()
    {
        // Makes repeated calls harmless: the callback runs only when the card goes from locked to
        // unlocked, and after the state is stored.
        if (GetUnlocked()) return;

        repository.Unlock(rule.Card.Id);
        onUnlocked(this);
    }
}
