/*
 * Plays whole battles in a TestGame driven by an AutoPlayer, to check what needs a real board or a
 * saved game. One test compares the first board with and without certain cards. The other writes
 * the hero's belongings to a text, closes the game, loads the same data folder again and expects
 * the same text. Both get their cards through Pick, which buys them for zero balls, so prices play
 * no part in the results.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.GameFlow;
using Brimvale.Common.SkillCards;
using Brimvale.Core.Constants;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Battle.Tests;

/// <summary>What only a whole battle shows: the cards of the board, and cards across a restart.</summary>
public sealed class CardsInBattleTests
{
    const int ChapterWithAllCards = 19;

    [Theory]
    [InlineData("cm_handful", 2, 0)]
    [InlineData("cm_gate", 0, 1)]
    [InlineData("cm_gate cm_gate", 0, 2)]
    public void ABoardCardChangesTheNextBoard(string cards, int moreBalls, int higherGates)
    {
        // The game without cards gives the baseline, so the expected values are differences and do
        // not depend on what the chapter's first board holds.
        var (without, with) = (FirstBoard(""), FirstBoard(cards));
        Assert.Equal((without.Balls + moreBalls, without.Gates + higherGates), with);
    }

    [Fact]
    public void PickedCardsAreThereOnceAfterEveryRestart()
    {
        using var folder = new TemporaryFolder();
        // Declared outside the first game's scope, because it is compared after that game is
        // disposed and its folder is loaded again.
        string before;
        using (var game = new TestGame(dataFolder: folder.Path).InChapter(ChapterWithAllCards, heroLevel: 30))
        {
            using var player = new AutoPlayer(game);
            player.PlayUntil<FightState>();
            var all = game.Get<IHeroDecksService>().GetSkillCardsForHeroDefinition("Yasuhiro", CardStatus.Equipped)
                .OfType<AttributeSkillCard>().Select(card => card.Id);
            Pick(game, string.Join(' ', all.Except(["ya_fifth"])));
            // A second purchase on top of the first: a card that was already bought above must
            // come back with both picks counted.
            Pick(game, "cm_edge cm_blood ya_mercy");

            // Wounded and in the middle of a wave, he also carries the passing bonuses of Cornered and Momentum.
            var battle = game.Get<IMainChaptersBattleService>();
            player.PlayUntil<FightState>(wave: 3);
            // Takes nine tenths of the current health, which leaves one tenth.
            Hero(game).GetAttackable().AdjustCurrentHealthSilently(Hero(game).GetCurrentHealth() * -0.9f);
            player.PlayUntil(() => player.State is FightState && battle.GetWaveIndex() == 4);
            // The text is taken when the fight at wave index 4 begins, but the game is closed one
            // subwave later. The loaded game must match the earlier moment.
            before = Belongings(game);
            player.PlayUntil(() => player.State is FightState && battle.GetSubwaveIndex() == 1);
        }

        // The second round loads what the first one left behind, so bonuses that pile up with each
        // load would show here.
        for (var restart = 0; restart < 2; restart++)
        {
            using var game = new TestGame(dataFolder: folder.Path).Loaded();
            // A loaded game may open in another scene, and the hero can only be inspected in
            // battle.
            if (game.Scene != ScenesNames.BATTLE) game.Get<IGameFlowService>().GoToBattleSceneLoader();
            using var player = new AutoPlayer(game);
            player.PlayUntil<FightState>();
            Assert.Equal(before, Belongings(game));
        }
    }

    static (int Balls, int Gates) FirstBoard(string cards)
    {
        using var game = new TestGame().InChapter(ChapterWithAllCards, heroLevel: 30);
        using (var player = new AutoPlayer(game))
        {
            // Cards are applied to the hero, so one must stand on the field before they are
            // bought, and the purchase must come before the first throw to affect that board.
            player.PlayUntil(() => game.Get<UnitsContainer>().PlayerUnits.Count > 0);
            Pick(game, cards);
            player.PlayUntil<ThrowBallsState>();
        }

        var board = game.Get<BallsGameplayBehaviour>();
        game.World.Run(5);
        // Gates are summed by value, not counted: a card that raises one gate from 2 to 3 adds 1.
        return (board.GetBallsSpawner().RemainingBalls,
            board.Level!.GetComponentsInChildren<BallMultiplier>().Sum(gate => gate.GetValue()));
    }

    static UnitBehaviour Hero(TestGame game) => game.Get<UnitsContainer>().PlayerUnits[0];

    static void Pick(TestGame game, string ids)
    {
        // Removing empty entries lets an empty string buy nothing, as the baseline needs. A
        // repeated id gives the card twice.
        var cards = ids.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(game.Get<DefinitionLibrary>().Get<SkillBase>);
        game.Get<PlayerSkills>().BuySkills(new BuySkillsData([.. cards], BallsToPay: 0));
    }

    /// <summary>
    /// Puts everything a restart could lose or double into one text, a line per item, so a failed
    /// comparison points to the item.
    /// </summary>
    static string Belongings(TestGame game)
    {
        var (hero, cards) = (Hero(game), game.Get<DefinitionLibrary>().All<AttributeSkillCard>());
        var picks = cards.Select(card => $"{card.Id} x{game.Get<IMainChaptersBattleService>().GetSkillActivationCount(card)}");
        // Covers the stats that some attribute card modifies. Value and card sources are both
        // listed, so a bonus applied twice shows as a repeated source too.
        var stats = cards.SelectMany(card => card.MetaStatsBonus.Modifiers).Select(modifier => modifier.StatAttribute).Distinct()
            .Select(stat => $"{stat.GetDefinitionId()} {hero.Value(stat)} {PicksBehind(stat)}");
        // Sorted, so the order of the components does not matter, but not made distinct, so a
        // passive that was spawned twice adds a line.
        var passives = hero.GetComponentsInChildren<SkillCardPassiveSourceMarker>().Select(passive => passive.SourceId).Order();
        return string.Join('\n', [$"{game.Get<PlayerSkills>().ExperienceBalls} balls", .. picks, .. stats, .. passives]);

        // The deck finds by these sources which small cards to light.
        string PicksBehind(StatAttribute stat) => string.Join(' ', hero.Stats.GetStat(stat).StatModifiers
            .Select(modifier => modifier.SourceID).Where(source => cards.Any(card => SkillCardSource.IsOfCard(source, card.Id))));
    }
}
