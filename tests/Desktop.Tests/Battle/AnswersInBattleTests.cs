/*
 * Checks that a hero who kills the last enemy with a counterattack stands at his place again when
 * the next fight begins.
 */
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Desktop.Tests.Battle;

public sealed class AnswersInBattleTests
{
    [Fact]
    public void AHeroWhoseAnswerFellsTheLastEnemyIsBackBeforeHeRunsOn()
    {
        using var game = new TestGame().InChapter(4, hero: "Rickie");
        using var player = new AutoPlayer(game);
        player.PlayUntil<FightState>();
        var hero = game.World.Find<UnitsContainer>()!.PlayerUnits[0];
        hero.SetStat(SA.CounterAttackChance, 100);
        // Attack is 0 during his own turn and 500 outside it, so the killing blow has to come from
        // the counterattack.
        hero.OnTurnStarted += () => hero.SetStat(SA.Attack, 0);
        hero.OnTurnEnded += () => hero.SetStat(SA.Attack, 500);

        player.PlayUntil<RunningState>();
        player.PlayUntil<FightState>();
        // The spawn point is relative to the camera, which has moved on with the run.
        Assert.Equal(hero.SpawnPointPosition + game.Get<LevelCameraEffects>().Transform.Position, hero.Transform.Position);
    }
}
