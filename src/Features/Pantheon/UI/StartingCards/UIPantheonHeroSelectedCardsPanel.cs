/*
 * Lets the player fill the hero's starting card slots within an energy limit. The energy left is
 * not stored but worked out from the cards in the slots, and ShowCards rebuilds the list of the
 * other cards from it after a change. Clicks depend on two shared states: _activeSlot, which
 * receives the next card, and _pendingEquipCardDefinition, a card that waits for a slot. The two
 * are never set together, because SetPending clears the active slot and a waiting card takes the
 * next slot click for itself.
 */
using System.Numerics;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>Chooses the cards with which the hero begins each league match. Together they may cost only so much energy.</summary>
public sealed class UIPantheonHeroSelectedCardsPanel : UIPanel<UIPantheonHeroSelectedCardsPanelData>, IUIPantheonHeroSelectedCardsPanel
{
    List<UIPantheonHeroCardSlot> _cardSlots = [];
    Template<UIPantheonHeroCardItem> _uiHeroCardItemPrefab;
    SceneObject _cardsContainer;
    UIUnitDisplayBase _heroDisplay;
    Text _heroNameText, _energyCurrentText;
    Box _energyGauge;
    float _energyGaugeShakeDuration = 0.2f, _energyGaugeShakeStrength = 0.12f;

    /// <summary>Asks for the card that the chosen one shall replace.</summary>
    SceneObject _chooseSlotHint;

    Box _infoTooltipPivot;
    StringWithTranslation _infoTooltipText = "league.cards.info";

    readonly List<UIPantheonHeroCardItem> _cardItems = [];
    IInstantiator _instantiator;
    IPantheonHeroSelectionService _heroes;
    IPantheonService _pantheon;
    IPantheonHeroSelectedCardsService _selectedCards;
    ILocalizationService _localization;
    IBubblePopupsService _bubbles;
    UIPantheonHeroCardSlot? _activeSlot;

    /// <summary>Waits for the player to pick its slot.</summary>
    ISkillCardDefinition? _pendingEquipCardDefinition;

    /// <summary>
    /// Leaves out the views that have no slot behind them: with 5 views and 3 slot items, only the
    /// first 3 count for energy and for finding an empty slot.
    /// </summary>
    IEnumerable<UIPantheonHeroCardSlot> Slots => _cardSlots.Take(_panelData.AllCardSlotServiceItems.Count);

    /// <summary>
    /// A slot without a card costs nothing. With a limit of 10 and cards for 3 and 4 in the slots,
    /// 3 is left.
    /// </summary>
    int RemainingEnergy =>
        _pantheon.PreselectedHeroCardsEnergyLimit - Slots.Sum(slot => slot.Card?.GetPantheonPrice() ?? 0);

    void Construct(IInstantiator instantiator, IPantheonHeroSelectionService heroes, IPantheonService pantheon,
        IPantheonHeroSelectedCardsService selectedCards, ILocalizationService localization, IBubblePopupsService bubbles) =>
        (_instantiator, _heroes, _pantheon, _selectedCards, _localization, _bubbles) =
        (instantiator, heroes, pantheon, selectedCards, localization, bubbles);

    /// <summary>
    /// Subscribed here and not in OnShowStart, where each showing would add the handler once more.
    /// </summary>
    public override void OnPanelCreated() => _cardSlots.ForEach(slot => slot.OnClick += HandleSlotClicked);

    public override void OnShowStart()
    {
        // A card left waiting from the last showing would otherwise land in the first slot
        // clicked.
        SetPending(null);
        if (_heroes.GetPlayerHeroDefinition(EPantheonGameModeType.Main) is { } hero)
        {
            _heroNameText.Key = hero.GetNameKey();
            // Not awaited, so the slots and cards appear while the unit still loads.
            _heroDisplay.DisplayUnitAsync(hero).LogFailure();
        }

        for (var i = 0; i < _cardSlots.Count; i++)
        {
            var exists = i < _panelData.AllCardSlotServiceItems.Count;
            _cardSlots[i].Object.SetActive(exists);
            if (exists) _cardSlots[i].Initialize(_panelData.AllCardSlotServiceItems[i]);
        }

        // Has to follow the loop, since the energy and the list are both read from the cards of
        // the initialized slots.
        ShowCards();
    }

    protected override void OnHideStart() => _bubbles.HideAllBubbles();

    // A load replaces every slot, and a card put into an old one would be lost.
    protected override void OnEnabled() => _selectedCards.OnCardSlotsListChanged += Close;

    protected override void OnDisabled() => _selectedCards.OnCardSlotsListChanged -= Close;

    void ShowCards()
    {
        var remaining = RemainingEnergy;
        // An empty slot puts a null into the set, which a HashSet accepts and which matches no
        // listed card.
        var inSlots = Slots.Select(slot => slot.Card).ToHashSet();
        var cards = _panelData.AllHeroSkillCardDefinitions.Where(card => !inSlots.Contains(card))
            .OrderBy(card => card.GetPantheonPrice()).ToList();
        _instantiator.AdjustUIItems(_cardItems, _uiHeroCardItemPrefab, _cardsContainer, cards.Count, (item, index) =>
        {
            item.Show(cards[index], HandleCardClick);
            // Comes after Show, which clears the dimming. With 3 left, a card for 3 stays bright
            // and a card for 4 is dimmed.
            item.SetDimmed(remaining < cards[index].GetPantheonPrice());
        });
        _energyCurrentText.Value = $"{remaining}";
        _energyGauge.Transform.JPunch(new Vector2(_energyGaugeShakeStrength), _energyGaugeShakeDuration);
    }

    void Select(UIPantheonHeroCardSlot? slot)
    {
        _activeSlot?.SetSelected(false);
        _activeSlot = slot;
        slot?.SetSelected(true);
    }

    /// <summary>While a card waits, every slot glows, and the next one clicked takes it.</summary>
    void SetPending(ISkillCardDefinition? card)
    {
        // Comes before the loop below, which sets the mark of each slot anew and would be undone
        // in part by a later deselection.
        Select(null);
        _pendingEquipCardDefinition = card;
        _cardSlots.ForEach(slot => slot.SetSelected(card != null));
        _chooseSlotHint.SetActive(card != null);
    }

    void HandleSlotClicked(UIPantheonHeroCardSlot slot)
    {
        // A waiting card takes the clicked slot, filled or not. Otherwise a filled slot opens its
        // details while no slot is active. In the remaining cases the click chooses the slot, or
        // gives the choice up if it was the active one.
        if (_pendingEquipCardDefinition is { } pending)
        {
            SetPending(null);
            Equip(pending, slot);
        }
        else if (_activeSlot == null && slot.Card is { } card) OpenDetails(card, slot);
        else Select(slot == _activeSlot ? null : slot);
    }

    void HandleCardClick(UIPantheonHeroCardItem item)
    {
        var card = item.SkillCardDefinition;
        // The waiting card is not swapped for another one; it needs a slot click first.
        if (_pendingEquipCardDefinition != null) return;
        if (item.IsDimmed) OpenDetails(card, slot: null, isCloseActionOnly: true);
        else if ((_activeSlot ?? FirstEmptySlot()) is { } slot) Equip(card, slot);
        else OpenDetails(card, slot: null);
    }

    UIPantheonHeroCardSlot? FirstEmptySlot() => Slots.FirstOrDefault(slot => slot.IsEmpty);

    void Equip(ISkillCardDefinition card, UIPantheonHeroCardSlot slot)
    {
        Select(null);
        slot.SlotServiceItem!.EquipCard(card.GetDefinitionId());
        slot.PlayValidateAndDeselect();
        // Comes last, because it reads the slots' cards, which follow from EquipCard.
        ShowCards();
    }

    void OpenDetails(ISkillCardDefinition card, UIPantheonHeroCardSlot? slot, bool isCloseActionOnly = false) =>
        _panelService.Open<IUIPantheonCardDetailsPanel>(new UIPantheonCardDetailsPanelData
        {
            SkillCardDefinition = card,
            EquippedInSlot = slot?.SlotServiceItem,
            OnEquipRequested = HandleEquipRequested,
            OnUnequipCompleted = ShowCards,
            IsCloseActionOnly = isCloseActionOnly,
        });

    /// <summary>
    /// Called from the details panel. An empty slot takes the card at once; if all are filled, the
    /// player has to choose which card it replaces.
    /// </summary>
    void HandleEquipRequested(ISkillCardDefinition card)
    {
        if (FirstEmptySlot() is { } slot) Equip(card, slot);
        else SetPending(card);
    }

    void BUTTON_OnInfoClick()
    {
        var place = _infoTooltipPivot.ScreenRect;
        _bubbles.ShowBlackTextDownBubble(_localization.GetTranslation(_infoTooltipText), new Vector2(place.Center.X, place.Bottom));
    }
}
