/*
 * Plays simulated league matches and checks what follows when the opponent's player falls during
 * an active wave: the survivor goes on through bonus waves until he dies too. Each test builds its
 * own game, kills the rival through its attackable, and runs the game until the match reports the
 * state it waits for.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Screens.Tests.League;

public sealed class VictoryWaveTests
{
    [Fact]
    public void TheSurvivorPlaysOnAlone()
    {
        using var game = new TestGame().AtChapter(13);
        var match = game.InLeagueMatch();
        game.RunUntil(() => match.PlayerLaneLevelBehaviour.IsWaveActive);
        match.OpponentLaneLevelBehaviour.PlayerBehavior.GetAttackable().Die(shouldApplyDeathEffects: false);
        game.World.Run(1);
        game.World.Snap("victory-fallen");
        game.World.Run(1.2f);
        game.World.Snap("victory-seam");
        game.RunUntil(() => match.IsBonusWave && match.CurrentState is PantheonFightState);
        game.World.Run(1);
        game.World.Snap("victory-wave");
        game.RunUntil(() => match.WaveNumber == 3, 200);
        game.World.Snap("victory-wave-3");
        // The survivor falls in wave 3, which ends the match; the single history record must count
        // it as a win with 3 victory waves.
        match.PlayerLaneLevelBehaviour.PlayerBehavior.GetAttackable().Die(shouldApplyDeathEffects: false);
        game.RunUntil(() => match.IsOver);
        game.World.Run(4);
        game.World.Snap("victory-result");
        var record = Assert.Single(game.Get<IPantheonSeasonService>().DebugGetMatchHistory());
        Assert.Equal((true, 3), (record.IsWin, record.VictoryWaves));
    }

    [Fact]
    public void TheWaveEndsAlsoWhenATroopHasRunAway()
    {
        using var game = new TestGame().AtChapter(13);
        var match = game.InLeagueMatch();
        var (own, rival) = (match.PlayerLaneLevelBehaviour, match.OpponentLaneLevelBehaviour);
        game.RunUntil(() => own.IsWaveActive);
        rival.PlayerBehavior.GetAttackable().Die(shouldApplyDeathEffects: false);
        game.RunUntil(() => match.IsBonusWave && own.IsWaveActive);
        // This enemy is removed by KillUnit instead of being beaten in the fight. The wave must
        // still come to its end, or WaveNumber would stay at 1.
        own.UnitsContainer.EnemyUnits[0].GetAttackable().KillUnit();
        game.RunUntil(() => match.WaveNumber == 2, 100);
    }
}
