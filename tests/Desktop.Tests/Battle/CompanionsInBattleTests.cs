/*
 * Each test builds its own TestGame, lets an AutoPlayer drive it to a chosen battle state, and
 * then looks at the units in the scene. The restart test compares text descriptions of the party
 * from two games that share a data folder. The movie test follows the same unit objects from a
 * movie into the fight, and the revive test kills the hero at different moments of his turn and
 * then searches for traces of the interrupted move.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Units;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.HeroKits.Cass;
using Brimvale.Features.Battle.HeroKits.Fenna;
using Brimvale.Features.Battle.Units;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Desktop.Tests.Battle;

/// <summary>Bears, skeletons and wisps in a real chapter: through a restart, a movie that another hero plays, and a revive.</summary>
public sealed class CompanionsInBattleTests
{
    [Theory]
    [InlineData("Zoriv")]
    [InlineData("Rexx")]
    [InlineData("Eiva")]
    public void AResumedBattleHasTheSameCompanions(string hero)
    {
        using var folder = new TemporaryFolder();
        List<string> before;
        // The first game is disposed before the second one opens the folder, so the resumed battle
        // can draw only on what was saved there.
        using (var game = new TestGame(dataFolder: folder.Path).InChapter(2, heroLevel: 9, hero)) before = AtTheCards(game);

        using var resumed = new TestGame(dataFolder: folder.Path).Loaded();
        resumed.Get<IGameFlowService>().GoToBattleSceneLoader();
        // The hero is part of the list too. Without a second entry the comparison below would pass
        // with no companion in play.
        Assert.NotEmpty(before.Skip(1));
        Assert.Equal(before, AtTheCards(resumed));

        static List<string> AtTheCards(TestGame game)
        {
            using var player = new AutoPlayer(game);
            player.PlayUntil<SelectSkillState>(wave: 4);
            // A unit that is not initialized is described by name and attack alone, so a resumed
            // unit in a different stage of setup also makes the lists differ.
            return Party(game).ConvertAll(unit => $"{unit.Object.Name} {unit.GetAttack()}"
                + (unit.IsInitialized ? $" {unit.GetCurrentHealth()}/{unit.GetMaxHealth()}" : ""));
        }
    }

    [Theory]
    [InlineData("Zoriv")]
    [InlineData("Rexx")]
    public void TheyLeaveTheStageToYasuhiroAndComeBackForTheFight(string hero)
    {
        using var game = new TestGame().InChapter(2, heroLevel: 30, hero);
        using var player = new AutoPlayer(game);
        player.PlayUntil(() => player.State is GameMovieState);
        game.World.Run(0.5f);
        // A companion here is a living attackable on the player's side whose unit is missing from
        // PlayerUnits. The list is fixed now, so the check in the fight is made on the same
        // objects and not on newly spawned ones.
        var companions = game.Get<AttackablesContainer>().AlivePlayerAttackables.Select(UnitBehaviour.Of)
            .Except(game.Get<UnitsContainer>().PlayerUnits).ToList();
        Assert.NotEmpty(companions);
        Assert.All(companions, unit => Assert.False(unit.Object.ActiveInHierarchy));

        player.PlayUntil<FightState>();
        Assert.All(companions, unit => Assert.True(unit.Object.ActiveInHierarchy));
    }

    [Theory]
    [InlineData("Zoriv", "RainOfDestructionChance")]
    [InlineData("Rexx", "RexxCallOfTheBeastChance")]
    [InlineData("Fenna", "DruidConsumeTreesWithAdditionalPercent")]
    [InlineData("Eiva", "EivaMistyStepChance")]
    [InlineData("Cass", "CowboyDynamiteChance")]
    public void FallingAtAnyMomentOfHisTurnLeavesNoBonusAndTheWaveGoesOn(string name, string move)
    {
        using var game = new TestGame().InChapter(6, hero: name);
        using var player = new AutoPlayer(game);
        player.PlayUntil<FightState>(wave: 2);
        var hero = game.Get<UnitsContainer>().PlayerUnits[0];
        hero.SetStat(StatAttribute.Parse(move), 100);
        // Spare lives at full health turn each forced death below into a revive, where the battle
        // would otherwise be lost.
        hero.SetStat(SA.BarbarianSecondExtraLife, 99);
        hero.SetStat(SA.BarbarianSecondExtraLifeHealthPercent, 100);
        var falls = 0;
        // The delays are 0.1, 0.5, 0.9 and so on up to 2.9 seconds into the turn, eight tries in
        // all, which is the upper bound for falls.
        for (var seconds = 0.1f; seconds < 3; seconds += 0.4f)
        {
            player.PlayUntil(() => player.State is FightState && hero.TurnInProgress);
            game.World.Run(seconds);
            // The fight may have ended during the delay. Such a try is not counted, so the final
            // check asks for two falls at least and not for eight.
            if (player.State is not FightState) continue;

            hero.GetAttackable().Die(true);
            player.PlayUntil(() => player.State is ReviveState);
            // Waiting for the revive to end as well keeps the next try from starting inside it.
            player.PlayUntil(() => player.State is not ReviveState);
            falls++;
        }

        player.PlayUntil<SelectSkillState>();
        Assert.InRange(falls, 2, 8);
        Assert.DoesNotContain(hero.Stats.GetStat(SA.Attack).StatModifiers, modifier => modifier.SourceID
            is CowboyNewHeroSystemUnitProjectileAutoAttack.IncrementalBulletDamageModifierSource
            or DruidConsumeTreesSkillBehaviour.ConsumeTreesBonusToStats);
        Assert.False(hero.GetAttackable().HasStatusEffect("call"));
        Assert.All(Party(game), unit => Assert.False(unit.TurnInProgress));
        Assert.False(game.Log.HasErrors);
    }

    /// <summary>
    /// Searches the objects under the spawner, because companions are not listed in
    /// UnitsContainer.PlayerUnits.
    /// </summary>
    static List<UnitBehaviour> Party(TestGame game) => game.Get<UnitSpawnerBehaviour>().GetComponentsInChildren<UnitBehaviour>()
        .FindAll(unit => unit.UnitType == UnitType.Player);
}
