/*
 * Decides which offered card one side of a league match buys. Choose drops what the side can't
 * pay, then leaves hero cards to the opponent's own picker and hexes to a draw among the
 * best-scored cards, or among all payable ones if picksAtRandom is set. It only names the card;
 * paying and pressing are up to the caller. The match must exist before a buyer is built, because
 * the picker takes it at once.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Tutorial;
using Brimvale.Engine;
using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Testing;

/// <summary>A hex card that was bought, and all cards among which the dice chose it.</summary>
public sealed record HexChoice(string Taken, IReadOnlyList<string> Considered)
{
    /// <summary>
    /// Reads like "a(a|b)": a was taken, a and b were considered.
    /// </summary>
    public override string ToString() => $"{Taken}({string.Join('|', Considered)})";
}

/// <summary>Chooses cards for one side of a match with the opponent's taste, or any that it can pay.</summary>
public sealed class LeagueBuyer(TestGame game, IPantheonLaneLevelBehaviour lane, bool picksAtRandom)
{
    readonly PantheonBotCardPicker _taste = new(game.Get<IPantheonBattleConfig>(), game.GetMatch(), lane, game.Get<ITutorialService>(),
        game.Get<IPantheonCheatsService>(), game.World.Random, game.World.Log);

    /// <summary>
    /// Hexes only; hero cards are not recorded.
    /// </summary>
    readonly List<HexChoice> _choices = [];

    public IReadOnlyList<HexChoice> Choices => _choices;

    public PantheonPlayerSkills Skills => lane.PantheonPlayerSkills;

    /// <summary>None to save up.</summary>
    public ISkillCardDefinition? Choose(IEnumerable<ISkillCardDefinition> offer, bool areHeroCards)
    {
        var payable = offer.Where(Skills.IsSkillCardAffordable).ToList();
        var choice = areHeroCards ? ChooseHeroCard(payable) : ChooseHex(payable);
        // Tells the picker of hero cards and hexes alike, random ones included, as it doesn't
        // learn of them from the draw in ChooseHex.
        if (choice != null) _taste.RegisterPickedHexCardGroup(choice);
        return choice;
    }

    ISkillCardDefinition? ChooseHeroCard(List<ISkillCardDefinition> cards)
    {
        var health = (float)(lane.PlayerBehavior.GetCurrentHealth() / lane.PlayerBehavior.GetMaxHealth());
        var pick = _taste.PickCard(new SkillSelectionData(cards, IsSelectingAllSkillsForRv: false, []), isHeroCardsSelection: true, health,
            game.GetMatch().WaveNumber, Skills.ExperienceBalls, opponentEnergy: 0, lane.IsBot, [], Skills.IsSkillCardAffordable,
            Skills.GetSkillCardPrice);
        // Null if the picker wants to buy nothing.
        return pick.BuySkillsData?.SkillsToBuy.FirstOrDefault();
    }

    ISkillCardDefinition? ChooseHex(List<ISkillCardDefinition> cards)
    {
        var considered = picksAtRandom ? cards : FindBest(cards);
        // Draws from the world's dice, which the picker was given too, so an additional draw
        // shifts the later ones.
        var choice = game.World.Random.PickOrNone(considered);
        if (choice != null) _choices.Add(new HexChoice(choice.GetDefinitionId(), considered.ConvertAll(card => card.GetDefinitionId())));
        return choice;
    }

    List<ISkillCardDefinition> FindBest(List<ISkillCardDefinition> cards)
    {
        // Each card is scored alone, as a list of one. A card offered twice would make
        // ToDictionary throw.
        var scores = cards.ToDictionary(card => card, card => _taste.EvaluateCardsScore([card], lane.IsBot, Skills.GetSkillCardPrice));
        // DefaultIfEmpty yields 0 when nothing is payable, where Max alone would throw.
        var best = scores.Values.DefaultIfEmpty().Max();
        // Scores of 0, 3 and 3 leave the two threes to the dice; if none is above 0, the side
        // saves up.
        return best > 0 ? cards.FindAll(card => scores[card] == best) : [];
    }
}
