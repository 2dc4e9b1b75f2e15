/*
 * Shows the starting cards of the Main mode hero without letting the player change them. While
 * enabled, it refills its slot views when that hero changes or when the service reports another
 * list of slots; a change in a single slot is left to the slot view itself.
 */
using Brimvale.Common.Pantheon;

namespace Brimvale.UI.Pantheon;

/// <summary>The starting cards of the hero who fights ranked matches.</summary>
public sealed class UIPantheonHeroSelectedCardsPreview : Component
{
    List<UIPantheonHeroSelectedCardSlotItem> _slotItems = [];

    IPantheonHeroSelectedCardsService _selectedCardsService;
    IPantheonHeroSelectionService _heroSelectionService;

    void Construct(IPantheonHeroSelectedCardsService cards, IPantheonHeroSelectionService heroes) =>
        (_selectedCardsService, _heroSelectionService) = (cards, heroes);

    protected override void OnEnabled()
    {
        _heroSelectionService.OnPlayerSelectedHeroChanged += OnHeroChanged;
        _selectedCardsService.OnCardSlotsListChanged += Fill;
        // Catches up with changes that came while nothing was subscribed.
        Fill();
    }

    protected override void OnDisabled()
    {
        _heroSelectionService.OnPlayerSelectedHeroChanged -= OnHeroChanged;
        _selectedCardsService.OnCardSlotsListChanged -= Fill;
    }

    void OnHeroChanged(EPantheonGameModeType mode)
    {
        if (mode == EPantheonGameModeType.Main) Fill();
    }

    void Fill()
    {
        // Without a hero the views stay as they were.
        if (_heroSelectionService.GetPlayerHeroDefinition(EPantheonGameModeType.Main) is not { } hero) return;
        var slots = _selectedCardsService.GetAllCardSlotsForHero(hero.GetDefinitionId());
        // Views without a slot are hidden, and slots without a view are not shown: 3 views and 5
        // slots give the first 3.
        for (var i = 0; i < _slotItems.Count; i++)
        {
            _slotItems[i].Object.SetActive(i < slots.Count);
            if (i < slots.Count) _slotItems[i].Initialize(slots[i]);
        }
    }
}
