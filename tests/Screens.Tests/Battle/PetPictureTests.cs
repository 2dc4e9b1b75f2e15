using Brimvale.Common.MetaStats;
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
            game.RunUntil(() => !hero.TurnInProgress);
            skill.CurrentCooldown = 0;
            game.RunUntil(skill.IsOnCooldown);
            game.World.Run(pet.GetComponent<PetMeleeMovement>() == null ? 0.42f : 0.6f);
            game.World.Snap($"pets-{chapter}-{pet.SpawnPointIndex}");
        }

        game.ThrowOnErrors();
    }
}
