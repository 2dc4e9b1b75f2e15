/*
 * Builds the list of rows for the chosen tab and redraws it after changes. ShowTab drops a
 * half-made choice and calls GiveDataToScroller, which clears the rows, adds the hero and the tab
 * buttons, and then the rows of AddCollection or AddCustomization. Callbacks in the cells lead
 * back: the buttons to ShowTab, collection cards to OpenCard, slots and spare cards to the
 * selection handlers. BUTTON_Close marks the hero's owned cards and open slots as seen.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.CardUpgrades;
using Brimvale.UI.Panels;

namespace Brimvale.UI.DeckBuilding;

/// <summary>A hero's deck on one tab; on the other his slots, and the cards that could take them.</summary>
public sealed partial class UIDeckBuildingPanel : UIPanel<UIDeckBuildingPanelData>, IUIDeckBuildingPanel
{
    /// <summary>
    /// Must not exceed the number of items in a SpareCardsRowCell, which draws no more cards than
    /// it has items.
    /// </summary>
    const int CardsPerRow = 3;

    RecycledList _scroller;
    CardListRow _heroRow;
    CardListRow _buttonsRow;
    CardListRow _commonHeading;
    CardListRow _cardsRow;
    CardListRow _slotsRow;
    CardListRow _spareHeading;
    CardListRow _spareRow;

    IHeroDecksService _decks;
    IDeckBuildingService _deckBuilding;
    ICardUpgradeService _cards;
    IHeroesService _heroes;
    ILocalizationService _localization;
    IAudioService _audio;
    CardListSource _rows;
    bool _isDeckBuildingTab;

    string HeroId => _panelData.HeroDefinition.GetDefinitionId();

    void Construct(IHeroDecksService decks, IDeckBuildingService deckBuilding, ICardUpgradeService cards, IHeroesService heroes,
        ILocalizationService localization, IAudioService audio, IInstantiator instantiator)
    {
        (_decks, _deckBuilding, _cards, _heroes, _localization, _audio) = (decks, deckBuilding, cards, heroes, localization, audio);
        _rows = new CardListSource(_scroller, instantiator);
    }

    /// <summary>
    /// Opens on the tab that this panel instance showed last.
    /// </summary>
    public override void OnShowStart() => ShowTab(_isDeckBuildingTab);

    void ShowTab(bool isDeckBuildingTab)
    {
        _isDeckBuildingTab = isDeckBuildingTab;
        OnCancelClicked();
        GiveDataToScroller();
    }

    void GiveDataToScroller()
    {
        // Asking for the deck fills its empty slots, so it comes first on either tab.
        var deck = _decks.GetSkillCardsForHeroDefinition(HeroId, CardStatus.Equipped);
        var hero = _heroes.GetHeroServiceItem(HeroId)!;

        _rows.Clear();
        // SlotsRowIndex counts on exactly two rows before the slots; a row added here has to shift
        // it.
        _rows.Add(_heroRow, cell => cell.GetComponent<UISkillCardPanelHeroCell>()!.RefreshHeroInfos(_panelData.HeroDefinition));
        _rows.Add(_buttonsRow, cell => cell.GetComponent<UIDeckBuildingPanelButtonsCell>()!.SetData(_isDeckBuildingTab, ShowTab, hero));
        if (_isDeckBuildingTab) AddCustomization();
        else AddCollection(deck);
        _rows.Show();
    }

    void AddCollection(List<ISkillCardDefinition> deck)
    {
        var commonPool = _decks.GetCommonCards(includeLocked: false);
        // The lookup keeps the sorted order within both groups and gives an empty sequence for a
        // missing key, so a deck without common cards needs no special case.
        var byCommon = Sort(deck).ToLookup(card => commonPool.Contains(card.CardDefinition));
        _rows.AddCards(_cardsRow, byCommon[false], OpenCard);
        if (byCommon.Contains(true)) _rows.Add(_commonHeading);
        _rows.AddCards(_cardsRow, byCommon[true], OpenCard);
    }

    void AddCustomization()
    {
        _rows.Add(_slotsRow, cell => cell.GetComponent<DeckSlotsCell>()!.Show(HeroId, OnMainCellCardClicked));

        // Locked cards stay in the list, behind the owned ones; only cards that sit in a slot are
        // left out.
        var spare = Sort(_decks.GetDeckBuildingCardsForHeroDefinition(HeroId))
            .Where(card => _deckBuilding.GetCardStatus(card.DefinitionId, HeroId) != CardStatus.Equipped).ToList();
        if (spare.Count > 0) _rows.Add(_spareHeading);
        // Seven spare cards make rows of 3, 3 and 1.
        foreach (var row in spare.Chunk(CardsPerRow))
            _rows.Add(_spareRow, cell => cell.GetComponent<SpareCardsRowCell>()!.Show(row, HeroId, OnCardClicked));
    }

    /// <summary>
    /// Cards without an upgrade item are dropped by OfType. True sorts after false, so descending
    /// order puts owned cards first and, among them, those that coins can level up. The name
    /// settles what rarity and category leave equal, compared ordinally so that the culture does
    /// not change the order.
    /// </summary>
    IEnumerable<ICardUpgradeServiceItem> Sort(IEnumerable<ISkillCardDefinition> cards) => cards
        .Select(card => _cards.GetServiceItem(card.GetDefinitionId())).OfType<ICardUpgradeServiceItem>()
        .OrderByDescending(card => _deckBuilding.IsOwned(card.DefinitionId, HeroId))
        .ThenByDescending(card => card.CanLevelUp(useCoin: true))
        .ThenByDescending(card => card.RarityType)
        .ThenByDescending(card => card.CardDefinition.GetSkillCategory())
        .ThenBy(card => card.CardDefinition.GetName(_localization), StringComparer.Ordinal);

    // The cards keep their places, but all are drawn again: the coins that one has cost may be missing for the others.
    void OpenCard(CardSlot slot) =>
        _panelService.Open<IUIHeroSkillCardUpgradePanel>(new UIHeroSkillCardUpgradePanelData(slot.Card, _ =>
        {
            // The upgrade panel can call back when this panel is no longer active, and then there
            // is nothing to redraw.
            if (!IsActiveAndEnabled) return;
            // Shows the rows already added, without going through Sort again.
            _rows.Show();
            slot.Refresh();
        }, slot.Transform.Position, HeroId));

    void BUTTON_Close()
    {
        ClearNotifications();
        Close();
    }

    void ClearNotifications()
    {
        foreach (var cardId in _decks.GetDeckBuildingCardsForHeroDefinition(HeroId).Select(card => card.GetDefinitionId()))
        {
            // Locked cards are skipped, so they can still show up as new once they are owned.
            if (_deckBuilding.IsOwned(cardId, HeroId)) _deckBuilding.SetIsCardShown(cardId, true);
        }

        // The larger value keeps the count from falling: 2 seen and 4 open gives 4, while 4 seen
        // and 3 open stays 4.
        _deckBuilding.SetLastSlotShown(HeroId, Math.Max(_deckBuilding.GetLastSlotShown(HeroId), _deckBuilding.GetSlotsAmount(HeroId)));
    }
}
