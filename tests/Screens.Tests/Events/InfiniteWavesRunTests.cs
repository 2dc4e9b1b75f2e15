/*
 * Checks the endless waves mode, from whole runs down to its rules. The run tests enter a battle
 * through InWaves and steer it with an AutoPlayer or by forcing the win or loss; the others look
 * at one hit, at the table of wave powers and at the merging of two saves. Wave numbers given to
 * PlayUntil and to the table start at 0, while the numbers shown to the player are counts of waves
 * cleared.
 */
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.PanelService;
using Brimvale.Common.PurpleStars;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;
using Brimvale.Features.Events.InfiniteWaves;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Screens.Tests.Events;

public sealed class InfiniteWavesRunTests
{
    [Fact]
    public void ARunChangesPlaceEveryFiveWavesAndItsPrizesWaitOnTheRoad()
    {
        using var game = new TestGame(bind: WavesGames.BindWavesRound).InWaves(chapter: 70);
        var (waves, battle) = (game.Get<IInfiniteWavesService>(), game.Get<IInfiniteWavesBattleService>());
        using var player = new AutoPlayer(game);
        player.PlayUntil<FightState>(wave: 4);
        game.World.Snap("waves/fifth");
        // Index 5 is the sixth wave. The run towards it is where the place changes, so the three
        // pictures below are taken 0.32 apart during that run.
        player.PlayUntil<RunningState>(wave: 5);
        foreach (var moment in new[] { "clouds", "covered", "new-place" })
        {
            game.World.Run(0.32f);
            game.World.Snap($"waves/{moment}");
        }
        player.PlayUntil<FightState>(wave: 5);
        // Inactive objects are searched too, so the old surroundings must be gone and not just
        // hidden.
        Assert.Single(((ALevelBehaviour)game.Get<ILevelBehaviour>()).GetComponentsInChildren<ScrollingEnvironment>(includeInactive: true));
        Assert.Equal((2, 1005), (battle.GetChapterIndex(), waves.GetMyLocalPlayer()!.GetPoints()));

        player.PlayUntil<FightState>(wave: 14);
        game.World.Run(1);
        game.World.Snap("waves/boss");
        // Losing in wave index 14, the fifteenth, leaves 14 cleared, which is the number on the
        // result screen and the best score further down.
        game.Get<ILevelBehaviour>().GotoLoseStateImmediate();
        game.World.Run(2.5f);
        game.World.Snap("waves/result");
        Assert.Contains("14", game.Player.VisibleTexts);
        // The battle itself pays out nothing. The balance stays at 0 and the state ends as
        // Finished, not Claimed, so the prizes are still waiting in the panel that opens at home.
        Assert.Equal(0, game.Get<IPurpleStarsWalletService>().CurrentBalance);

        game.Player.PressWhenReady("continue");
        game.ArriveAt(ScenesNames.MAIN_MENU);
        game.RunUntil(() => game.Get<IPanelService>().IsOpen<IInfiniteWavesPanel>());
        Assert.Equal((PlayingState.Finished, 14L), (waves.PlayingState, waves.BestScore));
    }

    [Fact]
    public void ClearingTheLastWaveCountsThemAll()
    {
        using var game = new TestGame(bind: WavesGames.BindWavesRound).InWaves(chapter: 41);
        game.Get<ILevelBehaviour>().GotoWinStateImmediate();
        game.World.Run(2.5f);
        game.ThrowOnErrors();
        Assert.Contains("100", game.Player.VisibleTexts);
        Assert.True(game.Get<IInfiniteWavesService>().HasEarnedPromotion);
    }

    [Theory]
    [InlineData(25, true)]
    [InlineData(26, false)]
    public void PastThePromotionNothingIsKilledAtAStroke(int waveIndex, bool isKilled)
    {
        using var game = new TestGame(bind: WavesGames.BindWavesRound).InWaves(chapter: 41);
        // The player is disposed of as soon as the fight has begun, so that it doesn't steer the
        // battle while the single hit is tested.
        using (var player = new AutoPlayer(game)) player.PlayUntil<FightState>();
        var units = game.Get<AttackablesContainer>();
        var (hero, enemy) = (units.AlivePlayerAttackables[0], units.AliveEnemyAttackables[0]);
        hero.StatsContainer.SetAttribute(SA.InstaKillChance, 100);
        game.Get<IInfiniteWavesBattleService>().SetWaveIndex(waveIndex);

        // The hit is worth 1, so an enemy with more health than that dies through the
        // InstaKillChance of 100 alone. It must work at wave index 25 and no longer at 26.
        game.Get<DamageInstance.Factory>().Create(hero, enemy, 1).ResolveDamage();

        Assert.Equal(isKilled, enemy.GetHealth() <= 0);
    }

    [Theory]
    [InlineData(InfiniteWavesLeague.Wood, 5, 1500)]
    [InlineData(InfiniteWavesLeague.Wood, 6, 2250)]
    [InlineData(InfiniteWavesLeague.Wood, 30, 11394)]
    [InlineData(InfiniteWavesLeague.Wood, 35, 17100)]
    [InlineData(InfiniteWavesLeague.Wood, 37, 57712)]
    [InlineData(InfiniteWavesLeague.Bronze1, 1, 5063)]
    [InlineData(InfiniteWavesLeague.Immortal, 31, 38475)]
    public void WavesGrowInStepsUpToAWall(InfiniteWavesLeague league, int wave, float power)
    {
        using var game = new TestGame().SavesLoaded();
        var table = new WavePowerTable(game.Get<InfiniteWavesConfig>());
        // The cases count waves from 1 and the table from 0. Wave 5 to 6 multiplies the power by
        // 1.5, while the two waves from 35 to 37 multiply it by about 3.4, which is the wall. The
        // tolerance allows for rounding.
        Assert.Equal(power, (float)table.GetWavePower(league, wave - 1), tolerance: 2);
        // The last waves must still get harder, so the growth may not level off at the end.
        Assert.True(table.GetWavePower(league, 99) > table.GetWavePower(league, 98));
    }

    [Fact]
    public void AMergeNeverGivesAnAttemptOrItsPrizesAgain()
    {
        // The round serves both as the id and as the month of the start, so a higher round is a
        // later one. It has to stay between 1 and 12.
        InfiniteWavesData Copy(int round, PlayingState state) =>
            new() { RoundId = $"{round}", RoundStart = new(2026, round, 1), PlayingState = state };

        foreach (var (behind, ahead) in new[]
        {
            (Copy(1, PlayingState.Finished), Copy(1, PlayingState.Claimed)),
            (Copy(1, PlayingState.Claimed), Copy(2, PlayingState.NotStarted)),
            (new InfiniteWavesData(), Copy(1, PlayingState.InProgress)),
        })
        {
            // Noted before merging, because MergeWith changes the object it is called on.
            var expected = (ahead.RoundId, ahead.PlayingState);
            ahead.MergeWith(behind);
            // Merges in both directions and checks once at the end. Had the first merge pulled the
            // further save back, the second would hand that wrong state on, so neither order may
            // bring back an attempt or a prize.
            behind.MergeWith(ahead);
            Assert.Equal(expected, (behind.RoundId, behind.PlayingState));
        }
    }
}
