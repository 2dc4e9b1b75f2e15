/*
 * Makes both lanes of one match buy cards until each card of the deck has been played once. A
 * handler on the start of each selection does the shopping, while the match runs on by itself
 * between waves. Both lanes draw on the shared list of cards left, so a card bought by one is gone
 * for the other, and an empty list at the end is the proof.
 */
using Brimvale.Common.HexCards;
using Brimvale.Common.MetaStats;
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Pantheon;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Screens.Tests.League;

public sealed class HexCardsInMatchTests
{
    [Fact]
    public void BothSidesPlayEveryCardOfTheDeckInOneMatch()
    {
        using var game = new TestGame().AtChapter(13);
        var match = game.InLeagueMatch();
        var animations = game.Get<IHexCardAnimationOrchestrator>();
        IPantheonLaneLevelBehaviour[] lanes = [match.PlayerLaneLevelBehaviour, match.OpponentLaneLevelBehaviour];

        // First those for small armies, and the one that makes an army small.
        string[] first = ["hx_few", "hx_tea", "hx_coat", "hx_club", "hx_turncoat", "hx_offer"];
        // OrderBy is stable and puts false before true, so the named cards lead and both groups
        // keep the deck's order. The order within the array has no effect.
        var left = match.GetAllHexCards().DistinctBy(card => card.GetDefinitionId())
            .OrderBy(card => !first.Contains(card.GetDefinitionId())).ToList();
        match.OnSkillsSelectionStarted += () =>
        {
            foreach (var lane in lanes) Shop(lane);
        };
        game.RunUntil(() => match.WaveNumber > 2);

        // Both live long enough to see it all.
        foreach (var lane in lanes) lane.PlayerBehavior.Stats.AddModifier(SA.Health, 10000, StatModType.PercentAdd);
        game.RunUntil(() => match.WaveNumber > 8, withinSeconds: 900);
        Assert.Empty(left.ConvertAll(card => card.GetDefinitionId()));

        void Shop(IPantheonLaneLevelBehaviour lane)
        {
            lane.PantheonPlayerSkills.ExperienceBalls = 6;
            // Find runs anew after each purchase, because a card just played can make another
            // possible or impossible. The second wave allows three purchases per lane, later ones
            // eight.
            for (var bought = 0; bought < (match.WaveNumber == 2 ? 3 : 8) && left.Find(IsOnOffer) is { } card; bought++)
            {
                left.Remove(card);
                lane.SkillCardBehaviourHandler.GetPantheonPrice(card);
                animations.BeginSession(null, ((PantheonAttributeSkillCard)card).AnimationDefinition, lane.LaneId);
                // Nothing is paid, so the six balls set above last for the whole round of
                // shopping.
                lane.PantheonPlayerSkills.BuySkills(new BuySkillsData([card], BallsToPay: 0));
                animations.PlaySession(null);
            }

            bool IsOnOffer(ISkillCardDefinition card) => lane.SkillCardBehaviourHandler.CanActivate(lane.PlayerBehavior, card);
        }
    }
}
