/*
 * Sets up a lane's hero at the start of battle, from the player's own choices or from the rival's
 * prepared build. PrepareCards does the work: it registers the items behind the lane's cards,
 * prepares the card picker, applies the preselected cards, and then starts the gear effects and
 * empties the energy. The other two overrides are blank, so that no battle panel opens here and
 * gear waits for the cards.
 */
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Brings a lane's hero in with his pets, his gear and the cards that he starts with.</summary>
public sealed class LaneBattleStartState(IPantheonLaneLevelBehaviour lane, IHeroDecksService decks, ISkillCardService cardItems,
    SkillCardBehaviourHandler cards, IPantheonHeroSelectedCardsService selectedCards) : BattleStartState
{
    protected override void OpenBattlePanel() { }

    // Only after the cards: gear that picks a card twice is for those that are bought.
    protected override void PrepareGear(UnitBehaviour hero) { }

    protected override void PrepareCards(UnitBehaviour hero)
    {
        var heroId = hero.UnitCardWithStats.UnitDefinitionId;
        var heroCards = decks.GetPantheonSkillCardsForHeroDefinition(heroId);
        cards.SetSkillCardsServiceItems(GetCardItems(heroId, heroCards));

        var skills = lane.PantheonPlayerSkills;
        skills.InitializeUnitBehaviour(hero);
        skills.InitializeSkillCardPicker(isHexCardsSelection: false, heroCards);
        skills.ApplyPantheonPreselectedHeroSkillCards(lane.IsBot
            ? lane.PantheonLaneBattleService.GetPreselectedSkillCards()
            : selectedCards.GetAllHeroEquippedSkillCardDefinitions(heroId));

        if (lane.IsBot) GearEffects.InitializeEffects(hero, lane.PantheonLaneBattleService.GetEquippedSGearItems());
        else GearEffects.InitializeEffects(hero);
        // Comes last, so that any energy gained from the starting cards or gear does not carry
        // into the match.
        skills.ExperienceBalls = 0;
    }

    Dictionary<string, ISkillCardServiceItem> GetCardItems(string heroId, IReadOnlyList<ISkillCardDefinition> heroCards)
    {
        var items = cardItems.GetMainChapterDeckSkillCardItemsDictionary(
            heroCards.Union(decks.GetPantheonPreselectableSkillCardsForHeroDefinition(heroId))
                .Union(decks.GetCommonCards(includeLocked: true)));
        // A copy, so the service's own dictionary stays as it is. Later entries win: a hex card
        // replaces a deck card of the same id, and a heal card replaces either.
        var all = new Dictionary<string, ISkillCardServiceItem>(items);
        foreach (var (id, item) in cardItems.GetPantheonDeckSkillCardItemsDictionary(decks.GetPantheonHexCards())) all[id] = item;
        foreach (var card in decks.GetPantheonHealCards()) all[card.GetDefinitionId()] = cardItems.GetServiceItem(card, 0);
        return all;
    }
}
