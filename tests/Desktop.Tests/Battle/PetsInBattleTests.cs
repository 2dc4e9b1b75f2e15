/*
 * Checks what pets do in chapter battles and what of them survives a restart. The restart tests
 * play a first game on a temporary folder, note its team or the hero's effects as text, dispose
 * it, and compare with the game that Resume opens on the same folder. The last test sends each
 * hero into chapter 12 with three pets and plays until a revive is offered or wave 4 is reached.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Pets;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Desktop.Tests.Battle;

public sealed class PetsInBattleTests
{
    [Fact]
    public void AResumedBattleHasThePetsAndCooldownsThatItWasSavedWith()
    {
        using var folder = new TemporaryFolder();
        List<string> saved;
        // The block disposes the first game before Resume opens the same folder.
        using (var first = new TestGame(dataFolder: folder.Path).WithTeam("Dawdle", "Huff 60", "Earl").InChapter(9))
        {
            using var player = new AutoPlayer(first);
            player.PlayUntil<ThrowBallsState>(wave: 2);
            saved = Team(first);
            // The slot changes after the team was noted. The resumed battle must still have Dawdle
            // in front, not the Pip that is now equipped.
            first.Get<IPetsService>().AllSlots[0].EquipPet(first.OwnPet("Pip"));
        }

        using var game = Resume(folder);

        Assert.Equal(saved, Team(game));
        Assert.StartsWith("Dawdle", saved[0]);
    }

    [Theory]
    [InlineData("Earl")]
    [InlineData("Clover")]
    [InlineData("Regent")]
    public void WhatAPetHasGivenTheHeroLastsThroughARestart(string pet)
    {
        using var folder = new TemporaryFolder();
        string saved;
        using (var first = new TestGame(dataFolder: folder.Path).WithTeam(pet).InChapter(9))
        {
            using var player = new AutoPlayer(first);
            // Waiting for a non-empty text makes sure that the pet has given something, as two
            // empty texts would be equal too.
            player.PlayUntil(() => player.State is ThrowBallsState && States(first).Length > 0);
            saved = States(first);
        }

        using var game = Resume(folder);

        Assert.Equal(saved, States(game));
    }

    [Fact]
    public void RudivComesAfterTheStorysIntroWithTwoOfThePlayersPetsAndStaysThroughARestart()
    {
        using var folder = new TemporaryFolder();
        using (var first = new TestGame(dataFolder: folder.Path).WithTeam("Pip", "Nib", "Earl").InChapter(16))
        {
            Assert.Empty(Team(first));
            using var player = new AutoPlayer(first);
            player.PlayUntil<ThrowBallsState>();
            // The first throw has just begun, so this damage was dealt before it.
            Assert.True(first.Get<Common.Battle.IBattleStatisticsContainer>().GetDamageStatisticsData().PetDamageDealt > 0);
        }

        using var game = Resume(folder);

        // Rudiv takes the first place, Pip and Nib move back, and Earl drops out. The split cuts
        // the cooldown off.
        Assert.Equal(["Rudiv", "Pip", "Nib"], Team(game).Select(pet => pet.Split(' ')[0]));
    }

    /// <summary>A pet may take the target from under any of a hero's moves. Between them the heroes bring every pet.</summary>
    [Fact]
    public void EveryHeroFightsWithATeam()
    {
        // The counter runs on from hero to hero and is also the seed: 0, 3, 6 and so on.
        var pets = 0;
        foreach (var hero in TestGame.HeroNames())
        {
            using var game = new TestGame(seed: pets);
            game.RunUntil(() => game.Scene == Core.Constants.ScenesNames.BOOTSTRAP);
            // The names come from the running game, so it has to reach the bootstrap scene before
            // the team can be picked.
            var all = game.Get<IPetsDefinitionProvider>().GetPetsDefinitions().Where(pet => !pet.IsPetActor()).ToList();
            // The step of 7 spreads the picks: the first hero gets places 0, 7 and 14, the next
            // 21, 28 and 35, wrapped at the list's length. It reaches every place only while that
            // length is no multiple of 7.
            game.WithTeam([.. Enumerable.Range(0, 3).Select(_ => $"{all[pets++ * 7 % all.Count].GetName()} 60")]).InChapter(12, hero: hero);
            using var player = new AutoPlayer(game);
            player.PlayUntil(() => player.State is ReviveState || game.Get<IMainChaptersBattleService>().GetWaveIndex() >= 4);
            Assert.Equal(3, Team(game).Count);
        }
    }

    /// <summary>
    /// The caller owns the returned game. The scene is tested first, so that the level is asked for
    /// only in the battle, and the wait ends once the level is running.
    /// </summary>
    static TestGame Resume(TemporaryFolder folder)
    {
        var game = new TestGame(dataFolder: folder.Path).Loaded();
        game.Get<Common.GameFlow.IGameFlowService>().GoToBattleSceneLoader();
        game.RunUntil(() => game.Scene == Core.Constants.ScenesNames.BATTLE
            && game.Get<ILevelBehaviour>() is LevelBehaviour { CurrentState: RunningState });
        return game;
    }

    /// <summary>
    /// Attack and critical chance stand beside the effect stacks, so an effect that is restored
    /// without its bonus shows up. No effects give an empty text.
    /// </summary>
    static string States(TestGame game)
    {
        var hero = game.Get<UnitsContainer>().PlayerUnits[0];
        var states = hero.UnitEffectsBehaviour.Effects.Select(state => $"{state.EffectType} {state.StackCount}").ToList();
        return states.Count == 0 ? "" : $"{string.Join(' ', states)}: {hero.GetAttack()} {hero.GetStat(SA.CritChance)}";
    }

    static List<string> Team(TestGame game) => game.Get<UnitsContainer>().PlayerUnits[0].PetBehaviours
        .ConvertAll(pet => $"{pet.PetIdObject.GetDefinitionId()} {pet.GetComponent<PetSkillBehaviour>()!.CurrentCooldown}");
}
