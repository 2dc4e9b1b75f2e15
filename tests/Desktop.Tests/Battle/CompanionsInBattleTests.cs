using Brimvale.Common.GameFlow;
using Brimvale.Common.Units;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Desktop.Tests.Battle;

/// <summary>Bears, skeletons and wisps in a real chapter: through a restart, and through a movie that another hero plays.</summary>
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
        using (var game = new TestGame(dataFolder: folder.Path).InChapter(2, heroLevel: 9, hero)) before = AtTheCards(game);

        using var resumed = new TestGame(dataFolder: folder.Path).Loaded();
        resumed.Get<IGameFlowService>().GoToBattleSceneLoader();
        Assert.NotEmpty(before.Skip(1));
        Assert.Equal(before, AtTheCards(resumed));

        static List<string> AtTheCards(TestGame game)
        {
            using var player = new AutoPlayer(game);
            player.PlayUntil<SelectSkillState>(wave: 4);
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
        var companions = game.Get<AttackablesContainer>().AlivePlayerAttackables.Select(UnitBehaviour.Of)
            .Except(game.Get<UnitsContainer>().PlayerUnits).ToList();
        Assert.NotEmpty(companions);
        Assert.All(companions, unit => Assert.False(unit.Object.ActiveInHierarchy));

        player.PlayUntil<FightState>();
        Assert.All(companions, unit => Assert.True(unit.Object.ActiveInHierarchy));
    }

    static List<UnitBehaviour> Party(TestGame game) => game.Get<UnitSpawnerBehaviour>().GetComponentsInChildren<UnitBehaviour>()
        .FindAll(unit => unit.UnitType == UnitType.Player);
}
