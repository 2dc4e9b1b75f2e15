/*
 * Plays guild boss raids from start to finish in a simulated game and checks the outcome that the
 * battle service reports. An AutoPlayer carries the fight to a given wave or state, where the test
 * steps in by killing the boss, leaving or quitting. The boss appears twice, for a visit in wave 4
 * and for the last fight in wave 9, and the tests choose their waves accordingly.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Guild;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.GuildBossRaid;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Guilds.Tests;

public sealed class RaidFightTests
{
    [Fact]
    public void OnlyWhatTheBossHasLostCounts()
    {
        using var game = new TestGame().AtChapter(12).InRaid(level: 2);
        using var player = new AutoPlayer(game);
        var battle = game.Get<IGuildBossRaidBattleService>();
        // By wave 5 the visit is over, so the damage read here is all that it brought.
        player.PlayUntil<FightState>(wave: 5);
        var wounds = battle.GetMidWaveDamagesDone();
        Assert.True(wounds > 0);

        // He stands there already, untouched since his visit.
        player.PlayUntil<ThrowBallsState>(wave: 9);
        Assert.Equal(wounds, battle.GetMidWaveDamagesDone());
        game.Get<ILevelBehaviour>().LeaveBattle();

        var outcome = battle.Outcome!;
        Assert.False(outcome.IsDefeated);
        // The outcome may exceed the wounds by a ten-thousandth of the total health, which leaves
        // room for rounding but not for a further hit.
        Assert.InRange((float)outcome.Damage, (float)wounds, (float)(wounds + outcome.TotalHealth / 10000));

        game.ArriveAt(ScenesNames.MAIN_MENU);
        game.InRaid(level: 2);
        // The service outlives the battle, so a new raid must start counting from zero.
        Assert.Equal(0, (float)battle.GetMidWaveDamagesDone());
    }

    [Fact]
    public void ABossWhoOnlyLooksInLeavesOnHisFeet()
    {
        using var game = new TestGame().AtChapter(12).InRaid();
        using var player = new AutoPlayer(game);
        player.PlayUntil<FightState>(wave: 4);
        // The boss is kept in a variable because he has to be watched until he is destroyed.
        var (boss, hasFallen) = (game.Get<UnitsContainer>().EnemyUnits[0], false);
        // Looks after each frame and remembers, since an animation could begin and end between two
        // checks made later.
        game.BetweenFrames = () => hasFallen |= boss.Animation.IsDeathAnimationPlaying();

        player.PlayUntil(() => boss.IsDestroyed);
        Assert.False(hasFallen);
    }

    [Fact]
    public void ABossWhoFallsOnHisVisitEndsTheFight()
    {
        using var game = new TestGame().AtChapter(60).InRaid();
        using var player = new AutoPlayer(game);
        var battle = game.Get<IGuildBossRaidBattleService>();
        player.PlayUntil<FightState>(wave: 4);
        game.World.Run(0.2f);
        game.Get<UnitsContainer>().EnemyUnits[0].GetAttackable().Die(shouldApplyDeathEffects: true);

        // A death on the visit must lead straight to the win, without waiting for wave 9.
        player.PlayUntil<GuildBossRaidWinState>();
        game.World.Run(0.2f);
        Assert.True(battle.Outcome is { IsDefeated: true, HealthAfter: var left } && left == 0);
    }

    [Fact]
    public void ABossWhoFellIsBeatenBeforeTheVictoryIsAnnounced()
    {
        using var game = new TestGame().AtChapter(60);
        // Has to be set before the raid begins, as it decides how the fight starts.
        game.Get<IGuildBossRaidCheatsService>().SetFightBossImmediately(true);
        game.InRaid();
        using var player = new AutoPlayer(game);
        player.PlayUntil<FightState>(wave: 9);
        game.World.Run(0.2f);
        game.Get<UnitsContainer>().EnemyUnits[0].GetAttackable().Die(shouldApplyDeathEffects: true);
        // No frame runs between the death and the quitting, so the defeat must be recorded at once
        // and not on reaching the win state.
        game.World.Application.Quit();
        Assert.True(game.Get<IGuildBossRaidBattleService>().Outcome!.IsDefeated);
    }

    [Fact]
    public void BoardsAreThoseOfTheCampaignSoFar()
    {
        // A boss's first level is no reason for the boards of a first chapter, which always come in the same order.
        var boards = Enumerable.Range(1, 4).Select(FirstBoard).ToList();
        // One differing board among four fixed seeds is enough, and the names are shown if all are
        // alike.
        Assert.True(boards.Distinct().Count() > 1, string.Join(' ', boards));

        static string FirstBoard(int seed)
        {
            using var game = new TestGame(seed).AtChapter(12).InRaid();
            using var player = new AutoPlayer(game);
            player.PlayUntil<ThrowBallsState>(wave: 1);
            var board = game.Get<BallsGameplayBehaviour>();
            // The level is null until the board has been loaded.
            game.RunUntil(() => board.Level != null);
            return board.Level!.Object.Name;
        }
    }

    [Fact]
    public void ClosingTheWindowBeforeTheVisitReportsNothing()
    {
        using var game = new TestGame().AtChapter(12).InRaid();
        using var player = new AutoPlayer(game);
        // Wave 2 comes before the visit, so the boss can't have lost anything yet.
        player.PlayUntil<FightState>(wave: 2);
        game.World.Application.Quit();
        game.World.Run(0.2f);

        // There is still an outcome, with no damage, and the fight must not be left waiting to be
        // reported.
        Assert.True(game.Get<IGuildBossRaidBattleService>().Outcome!.Damage == 0);
        Assert.False(game.Get<IGuildBossRaidService>().IsFightUnreported());
    }
}
