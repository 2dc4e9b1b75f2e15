/*
 * Answers which cards a hero has in the campaign and in the league. It joins the configured decks
 * with the ultimates he has equipped, then narrows campaign cards by what is unlocked and by the
 * player's deck building. The config switches are read at each call, so the decks follow them. The
 * lookup behind GetHeroesUsingSkill is the exception, as it is kept once filled.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.HeroDecks;

public sealed class HeroDecksService(HeroDecksConfig config, IHeroesService heroes, ICardsUnlockService unlocks, GameConfig gameConfig,
    IDeckBuildingService deckBuilding) : IHeroDecksService
{
    /// <summary>
    /// Heroes by card id. It is built on demand, and an empty one is built again at the next call.
    /// </summary>
    ILookup<string, IHeroDefinition>? _heroesByCard;

    bool IsDeckBuildingOn => gameConfig.DeckBuildingConfig.IsEnabled;

    GameModeHeroDeckConfig MainDecks => config.GetMainDeckConfig(gameConfig.NewDecksConfig.IsEnabled);

    GameModeHeroDeckConfig PantheonDecks => config.GetHeroDeckConfigForPantheon();

    IReadOnlyList<ISkillCardDefinition> CommonCards => config.GetCommonSkillCardReferences(gameConfig.NewDecksConfig.IsEnabled);

    public List<ISkillCardDefinition> GetSkillCardsForHeroDefinition(string heroDefinitionId, CardStatus minimumStatus)
    {
        var deck = MainDecks.GetDeck(heroDefinitionId);
        // Ultimates join before the filter, so they too must be unlocked unless locked cards are
        // asked for.
        var cards = Filter(WithUltimates(heroDefinitionId, deck.Cards.Concat(CommonCards)), minimumStatus == CardStatus.Locked);
        if (!IsDeckBuildingOn || heroes.GetHeroServiceItem(heroDefinitionId) is not { } hero) return cards;
        if (!hero.GetDefinition().UseDeckBuilder()) return cards;

        // The talent tree opens the hero's slots and unlocks its cards when it is first asked for.
        hero.GetTreePerks();
        // Has to run before the statuses are read, so that cards put into empty slots now count as
        // equipped.
        if (minimumStatus == CardStatus.Equipped) deckBuilding.GetHeroServiceItem(heroDefinitionId).AutoEquipEmptySlots(forceReset: false);
        // Passes a card whose status value is no higher than the one asked for, so this relies on
        // the order of CardStatus.
        var chosen = deck.DeckBuildingCards.Where(card => deckBuilding.GetCardStatus(card.Id, heroDefinitionId) <= minimumStatus);
        // Deck-building cards leave the list and only the chosen ones return, at its end. With
        // cards 1, 2, 3, deck-building cards 2, 3, 4 and only 3 equipped, asking for Equipped
        // gives 1, 3.
        return [.. cards.Except(deck.DeckBuildingCards), .. chosen];
    }

    public IReadOnlyList<ISkillCardDefinition> GetDeckBuildingCardsForHeroDefinition(string heroDefinitionId) =>
        MainDecks.GetDeck(heroDefinitionId).DeckBuildingCards;

    public List<ISkillCardDefinition> GetCommonCards(bool includeLocked) => Filter(CommonCards, includeLocked);

    public List<IHeroDefinition> GetHeroesUsingSkill(ISkillCardDefinition skillCardDefinition)
    {
        // The library asks for hundreds of cards in one frame. Before the saves are loaded there are no heroes to remember.
        if (_heroesByCard is not { Count: > 0 })
        {
            // Distinct keeps a hero from being listed twice under a card that reaches him from
            // several sources.
            _heroesByCard = heroes.GetHeroServiceItems().Select(hero => hero.GetDefinition())
                .SelectMany(hero => EveryCardOf(hero).Distinct(), (hero, card) => (Hero: hero, Card: card.GetDefinitionId()))
                .ToLookup(use => use.Card, use => use.Hero);
        }

        // An unknown card gives an empty list, and the caller gets a copy, not the lookup's own
        // data.
        return [.. _heroesByCard[skillCardDefinition.GetDefinitionId()]];
    }

    /// <summary>
    /// League cards are not checked for being unlocked.
    /// </summary>
    public List<ISkillCardDefinition> GetPantheonSkillCardsForHeroDefinition(string heroDefinitionId) =>
        WithUltimates(heroDefinitionId, PantheonDecks.GetDeck(heroDefinitionId).Cards);

    public List<ISkillCardDefinition> GetPantheonPreselectableSkillCardsForHeroDefinition(string heroDefinitionId) =>
        WithUltimates(heroDefinitionId, PantheonDecks.GetDeck(heroDefinitionId).PantheonPreselectableCards);

    public IReadOnlyList<ISkillCardDefinition> GetPantheonPreselectableSkillCardMetaReferencesForHeroDefinition(string heroDefinitionId) =>
        PantheonDecks.GetDeck(heroDefinitionId).PantheonPreselectableCards;

    public int GetPantheonPreSelectedCardsCount(string heroDefinitionId) =>
        PantheonDecks.GetDeck(heroDefinitionId).PantheonPreSelectedCardsCount;

    public List<ISkillCardDefinition> GetPantheonHexCards() => [.. config.GetPantheonHexCardReferences()];

    public List<ISkillCardDefinition> GetPantheonHealCards() => [.. config.GetPantheonHealCardReferences()];

    List<ISkillCardDefinition> Filter(IEnumerable<ISkillCardDefinition> cards, bool includeLocked) =>
        [.. cards.Where(card => includeLocked || unlocks.IsUnlocked(card.GetDefinitionId()))];

    /// <summary>
    /// Union also drops repeated cards, so a common card already in the deck appears once. A hero
    /// without a service item simply adds no ultimates.
    /// </summary>
    List<ISkillCardDefinition> WithUltimates(string heroId, IEnumerable<ISkillCardDefinition> cards)
    {
        var equipped = heroes.GetHeroServiceItem(heroId)?.GetPerks().Where(perk => perk.IsEquipped()) ?? [];
        var ultimates = equipped.Select(perk => perk.GetPerkDefinition()).OfType<IUltimateCardDefinition>();
        return [.. cards.Union(ultimates.Select(ultimate => ultimate.GetSkill()))];
    }

    /// <summary>
    /// Uses FindDeck, so a hero without a deck adds nothing where GetDeck would throw. All his
    /// ultimates count here, equipped or not, and of the league deck only the preselectable cards.
    /// </summary>
    IEnumerable<ISkillCardDefinition> EveryCardOf(IHeroDefinition hero) =>
    [
        .. MainDecks.FindDeck(hero.GetDefinitionId())?.Cards ?? [],
        .. CommonCards,
        .. (IsDeckBuildingOn ? MainDecks.FindDeck(hero.GetDefinitionId())?.DeckBuildingCards : null) ?? [],
        .. PantheonDecks.FindDeck(hero.GetDefinitionId())?.PantheonPreselectableCards ?? [],
        .. hero.GetUltimateSkills().Select(ultimate => ultimate.GetSkill()),
    ];
}
