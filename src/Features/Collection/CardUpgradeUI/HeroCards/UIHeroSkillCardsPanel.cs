/*
 * Lists the equipped cards of one hero, and opens the upgrade panel for the card that is pressed.
 * GiveDataToScroller sorts the deck, splits it into own and common cards and fills the rows. After
 * an upgrade the same rows are only drawn again, so the order holds until the data is given anew.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Localization;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.CardUpgrades;

/// <summary>The deck of one hero: his own cards, then those that all share.</summary>
public sealed class UIHeroSkillCardsPanel : UIPanel<UIHeroSkillCardsPanelData>, IUIHeroSkillCardsPanel
{
    RecycledList _scroller;
    CardListRow _heroRow;
    CardListRow _commonHeading;
    CardListRow _cardsRow;

    IHeroDecksService _decks;
    ICardUpgradeService _cards;
    ILocalizationService _localization;
    CardListSource _rows;

    string HeroId => _panelData.HeroDefinition.GetDefinitionId();

    /// <summary>
    /// The scroller must be set before this runs, since the row source is made with it.
    /// </summary>
    void Construct(IHeroDecksService decks, IInstantiator instantiator, ICardUpgradeService cards, ILocalizationService localization) =>
        (_decks, _cards, _localization, _rows) = (decks, cards, localization, new CardListSource(_scroller, instantiator));

    public override void OnShowStart() => GiveDataToScroller();

    public void GiveDataToScroller()
    {
        var commonPool = _decks.GetCommonCards(includeLocked: false);
        // A lookup keeps the sorted order within each group and gives an empty group for a missing
        // key, so a deck without common cards needs no special case beyond its heading.
        var byCommon = Sort(DeckOf(HeroId)).ToLookup(card => commonPool.Contains(card.CardDefinition));

        _rows.Clear();
        _rows.Add(_heroRow, cell => cell.GetComponent<UISkillCardPanelHeroCell>()!.RefreshHeroInfos(_panelData.HeroDefinition));
        _rows.AddCards(_cardsRow, byCommon[false], OpenCard);
        if (byCommon.Contains(true)) _rows.Add(_commonHeading);
        _rows.AddCards(_cardsRow, byCommon[true], OpenCard);
        _rows.Show();
    }

    /// <summary>
    /// Leaves out what the hero has equipped and sorts the rest as the deck is sorted. Except also
    /// drops duplicates.
    /// </summary>
    public List<ISkillCardDefinition> GetAllCommonCardsExcludingHero(string heroId, IEnumerable<ISkillCardDefinition> cards) =>
        [.. Sort(cards.Except(DeckOf(heroId))).Select(card => card.CardDefinition)];

    /// <summary>Only the topmost row in view is searched.</summary>
    public CardSlot? GetUpgradableCard() => _rows.GetFirstRow().FirstOrDefault(slot => slot.CanBeUpgraded());

    List<ISkillCardDefinition> DeckOf(string heroId) => _decks.GetSkillCardsForHeroDefinition(heroId, CardStatus.Equipped);

    /// <summary>
    /// Cards for which the service has no item are dropped by OfType. Those that can be upgraded
    /// with coins come first, then the higher rarity, then the skill category from high to low,
    /// then the name.
    /// </summary>
    IEnumerable<ICardUpgradeServiceItem> Sort(IEnumerable<ISkillCardDefinition> cards) => cards
        .Select(card => _cards.GetServiceItem(card.GetDefinitionId())).OfType<ICardUpgradeServiceItem>()
        .OrderByDescending(card => card.CanLevelUp(useCoin: true))
        .ThenByDescending(card => card.RarityType)
        .ThenByDescending(card => card.CardDefinition.GetSkillCategory())
        .ThenBy(card => card.CardDefinition.GetName(_localization), StringComparer.Ordinal);

    // The cards keep their places, but all are drawn again: the coins that one has cost may be missing for the others.
    void OpenCard(CardSlot slot) =>
        _panelService.Open<IUIHeroSkillCardUpgradePanel>(new UIHeroSkillCardUpgradePanelData(slot.Card, _ =>
        {
            // The panel may have been closed or hidden by the time of this callback, and then
            // there is nothing to draw.
            if (IsActiveAndEnabled) _rows.Show();
        }, slot.Transform.Position, HeroId));
}
