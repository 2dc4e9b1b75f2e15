/*
 * Ties a view to one slot service item and redraws it whenever the equipped card changes. Refresh
 * looks the equipped id up among the hero's preselectable cards, and the result decides between
 * the empty state and the card view.
 */
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;

namespace Brimvale.UI.Pantheon;

/// <summary>A place for a starting card, and the card in it.</summary>
public class UIPantheonHeroSelectedCardSlotItem : Component
{
    SceneObject _unequippedState;
    UIPantheonHeroCardItem _uiCardItem;

    IHeroDecksService _heroDecksService;

    public IPantheonHeroSelectedCardSlotServiceItem? SlotServiceItem { get; private set; }

    /// <summary>Nothing in an empty place, and for a card that the hero has lost.</summary>
    public ISkillCardDefinition? Card { get; private set; }

    void Construct(IHeroDecksService decks) => _heroDecksService = decks;

    public void Initialize(IPantheonHeroSelectedCardSlotServiceItem slot)
    {
        // Lets go of the old slot first. Otherwise a reused view would still redraw for it, and a
        // second call with the same slot would make each change refresh twice.
        SlotServiceItem?.OnEquippedCardChanged -= Refresh;
        SlotServiceItem = slot;
        slot.OnEquippedCardChanged += Refresh;
        Refresh();
    }

    protected override void OnDestroyed() => SlotServiceItem?.OnEquippedCardChanged -= Refresh;

    void Refresh()
    {
        // Runs only once Initialize has set the slot, hence the null-forgiving mark.
        Card = _heroDecksService.GetPantheonPreselectableSkillCardsForHeroDefinition(SlotServiceItem!.HeroId)
            .Find(card => card.GetDefinitionId() == SlotServiceItem.EquippedCardDefinitionId);
        _unequippedState.SetActive(Card == null);
        _uiCardItem.Object.SetActive(Card != null);
        if (Card != null) _uiCardItem.Show(Card);
    }
}
