/*
 * Draws a slot as filled, empty or locked and reports clicks through the callback given to Show.
 * Show has to run first, as it sets the hero and index that IsOpen and IsNew depend on.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.SkillCards;
using Brimvale.UI.CardUpgrades;

namespace Brimvale.UI.DeckBuilding;

/// <summary>One slot of a deck. It is marked as new until it is clicked; a card that sits in it counts as seen.</summary>
public sealed class DeckSlotItem : Component
{
    CardSlot _card;
    SceneObject _emptyCardVisual;
    SceneObject _lock;
    SceneObject _notification;

    IDeckBuildingService _deckBuilding;
    ICardUpgradeService _cards;
    Action<DeckSlotItem> _onClick;
    string _heroId;

    public CardSlot View => _card;
    public int Index { get; private set; }
    public bool HasCard => _card.Object.ActiveSelf;

    bool IsOpen => Index < _deckBuilding.GetSlotsAmount(_heroId);
    /// <summary>
    /// The stored value is a count: 3 covers indexes 0 to 2, so index 3 is new once it is open.
    /// </summary>
    bool IsNew => IsOpen && Index >= _deckBuilding.GetLastSlotShown(_heroId);

    void Construct(IDeckBuildingService deckBuilding, ICardUpgradeService cards) => (_deckBuilding, _cards) = (deckBuilding, cards);

    public void Show(ISkillCardDefinition? definition, string heroId, int index, Action<DeckSlotItem> onClick)
    {
        (_heroId, Index, _onClick) = (heroId, index, onClick);
        var card = definition is null ? null : _cards.GetServiceItem(definition.GetDefinitionId());
        _card.Object.SetActive(card != null);
        _emptyCardVisual.SetActive(card is null);
        _lock.SetActive(!IsOpen);
        _notification.SetActive(IsNew);
        if (card is null) return;

        _card.Show(card, _ => BUTTON_Open());
        _deckBuilding.SetIsCardShown(card.DefinitionId, true);
    }

    void BUTTON_Open()
    {
        // Clicking index 4 stores 5, so the slots below it count as seen too. Without the IsNew
        // check, a click on slot 0 would set the count back to 1.
        if (IsNew) _deckBuilding.SetLastSlotShown(_heroId, Index + 1);
        _notification.SetActive(false);
        _onClick(this);
    }
}
