/*
 * Draws pets in battle, in the story chapter and on the reward screen. An AutoPlayer carries the
 * game to a named state, and the tests then run the world for a fraction of a second to catch the
 * right moment. Pictures are named by chapter, spawn point, scene or step so that none replaces
 * another.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Rewards;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Screens.Tests.Battle;

public sealed class PetPictureTests
{
    [Theory]
    [InlineData("Yasuhiro", 9, "Pip Huff Tump")]
    [InlineData("Nova", 10, "Dawdle Button Burr")]
    [InlineData("Rickie", 11, "Nib Clover Earl")]
    [InlineData("Rexx", 12, "Ember Margin Drizzle")]
    [InlineData("Zoriv", 13, "Vesper Regent Admiral")]
    [InlineData("Hald", 14, "Solstice Fathom Evermore")]
    public void EveryPetsSkillCanBeDrawn(string heroName, int chapter, string team)
    {
        using var game = new TestGame().WithTeam(team.Split(' ')).InChapter(chapter, hero: heroName);
        using var player = new AutoPlayer(game);
        player.PlayUntil<RunningState>();
        game.World.Run(0.5f);
        game.World.Snap($"pets-{chapter}-run");

        player.PlayUntil<FightState>();
        var hero = game.Get<UnitsContainer>().PlayerUnits[0];
        hero.SetStat(StatVocabulary.SA.Attack, 2);
        foreach (var pet in hero.PetBehaviours)
        {
            var skill = pet.GetComponent<PetSkillBehaviour>()!;
            // The hero's turn has to be over before the cooldown is cleared. With the cooldown at
            // 0 the pet may act, and the skill being on cooldown again is the sign that it has
            // just been used.
            game.RunUntil(() => !hero.TurnInProgress);
            skill.CurrentCooldown = 0;
            game.RunUntil(skill.IsOnCooldown);
            // Pets with a melee movement are caught later, at 0.6 seconds instead of 0.42, as they
            // have to travel first.
            game.World.Run(pet.GetComponent<PetMeleeMovement>() == null ? 0.42f : 0.6f);
            game.World.Snap($"pets-{chapter}-{pet.SpawnPointIndex}");
        }

        // Errors logged during the run would not fail the test by themselves, so they are raised
        // here.
        game.ThrowOnErrors();
    }

    [Fact]
    public void TheStorysPetsArriveFightAndCheer()
    {
        using var game = new TestGame().WithTeam("Pip", "Huff").InChapter(16);
        using var player = new AutoPlayer(game);
        player.PlayUntil<StoryPetsState>();
        Snap(0.7f, "arrival");
        player.PlayUntil<FightState>();
        Snap(0.6f, "fight");
        // The board lies between two fights: waiting for it first makes the next wait for
        // FightState mean the following fight, not the one already running.
        player.PlayUntil<ThrowBallsState>();
        Snap(1.5f, "board");
        player.PlayUntil<FightState>();
        game.Get<ILevelBehaviour>().GotoWinStateImmediate();
        Snap(0.6f, "win");

        void Snap(float seconds, string name)
        {
            game.World.Run(seconds);
            game.World.Snap($"pets-story-{name}");
        }
    }

    [Fact]
    public void ThePetsRewardsCanBeDrawn()
    {
        using var game = new TestGame().AtHome(chaptersWon: 1);
        var rewards = game.Get<IRewardsService>();
        rewards.OpenRewards(
        [
            rewards.CreateSpecificPetCopyReward(game.OwnPet("Evermore").PetDefinition, 3), rewards.CreatePetEggsReward(10),
            rewards.CreatePetFoodReward(60), rewards.CreateSpiritStonesReward(20), rewards.CreateEverStonesReward(1),
        ], EAnalyticsPlacementType.pet_refund);

        // Five rewards are opened and six steps taken. Each step waits 2.5 seconds, takes its
        // picture and checks for overflowing text before the tap moves the screen on.
        for (var step = 0; step < 6; step++)
        {
            game.World.Run(2.5f);
            game.World.Snap($"pets-reward-{step}");
            Assert.Empty(game.Player.OverflowingTexts);
            game.Player.Tap(new(270, 780));
        }
    }
}
