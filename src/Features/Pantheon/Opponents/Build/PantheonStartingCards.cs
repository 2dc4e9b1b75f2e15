/*
 * Chooses the cards a hero starts with. In an opponent's lane the choice saved in the snapshot
 * goes through ChosenBy, which checks it against the cards on offer, the hero's places and the
 * energy limit. If no card passes, or the lane is the player's, the player's equipped cards are
 * used.
 */
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>The cards with which a hero begins a match.</summary>
public sealed class PantheonStartingCards(IHeroDecksService decks, IPantheonHeroSelectedCardsService selected, IPantheonService pantheon,
    CurrentOpponent opponent)
{
    /// <summary>Another player's choice for this hero, as far as it keeps to the rules; failing that, the player's.</summary>
    public IReadOnlyList<ISkillCardDefinition> GetPreselectedCards(string heroDefinitionId, bool isBotLane)
    {
        var chosen = isBotLane && opponent.Snapshot is { PantheonHeroSelectedCards: { HasRemoteData: true } cards }
            ? ChosenBy(cards.Slots.Where(slot => slot.HeroId == heroDefinitionId), heroDefinitionId)
            : [];
        return chosen.Count > 0 ? chosen : selected.GetAllHeroEquippedSkillCardDefinitions(heroDefinitionId);
    }

    List<ISkillCardDefinition> ChosenBy(IEnumerable<IPantheonBotSnapshotPantheonHeroSelectedCardSlotData> slots, string heroDefinitionId)
    {
        var offered = decks.GetPantheonPreselectableSkillCardsForHeroDefinition(heroDefinitionId);
        var places = selected.GetAllCardSlotsForHero(heroDefinitionId).Select(slot => slot.SlotIndex).ToHashSet();
        var energy = pantheon.PreselectedHeroCardsEnergyLimit;
        var chosen = new List<ISkillCardDefinition>();
        // Energy is spent in the order of the places, so the order decides which cards fit.
        foreach (var slot in slots.Where(slot => places.Contains(slot.SlotIndex)).OrderBy(slot => slot.SlotIndex))
        {
            var card = offered.Find(card => card.GetDefinitionId() == slot.EquippedCardDefinitionId);
            // A card that fails is skipped and the later ones still get their turn: with a limit
            // of 5 and prices 3, 4 and 2, the first and third are taken.
            if (card == null || chosen.Contains(card) || card.GetPantheonPrice() > energy) continue;
            energy -= card.GetPantheonPrice();
            chosen.Add(card);
        }
        return chosen;
    }
}
