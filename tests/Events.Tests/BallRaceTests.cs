/*
 * Plays the ball race inside a whole simulated game: its tiers and places, its end by the clock,
 * the payment of its prizes, and the balls that a battle adds to it. The battle tests start from
 * FightOnAThursday, which joins the race at home before the fight begins, so that the fight's
 * balls have a race to go to. The two restart tests pass one TemporaryFolder from a disposed game
 * to a second one, so that only the saves carry anything over, and they move the second clock to
 * where the first one stood.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Flow;
using Brimvale.UI.Events.TolvatRace;

namespace Brimvale.Events.Tests;

public sealed class BallRaceTests
{
    /// <summary>
    /// The first tier spans 150 balls, so 149 is still tier 1 and 150 opens tier 2 at zero
    /// progress. 6100 is the exact foot of tier 11, and 8850 lies 2750 further on, halfway through
    /// tier 13, which fits steps of 1100 balls (2.5 x 1100 = 2750).
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0f)]
    [InlineData(149, 1, 149f / 150)]
    [InlineData(150, 2, 0f)]
    [InlineData(6100, 11, 0f)]
    [InlineData(8850, 13, 0.5f)]
    public void TiersGoOnBeyondTheTable(int balls, int tier, float progress)
    {
        using var game = new TestGame().SavesLoaded();
        var race = game.Get<ITolvatRaceService>();

        Assert.Equal((tier, progress),
            (race.GetTierForTotalCollectedBalls(balls), race.GetCurrentTierProgress01ForPlayerForTotalBallsCollected(balls)));
    }

    /// <summary>
    /// The place is bounded, not fixed, in the middle rows: 2040 balls may end anywhere from 14th
    /// to 21st, while no balls means 50th and 7140 means first. The 5000 balls and the day added
    /// after the end must then leave that place as it was.
    /// </summary>
    [Theory]
    [InlineData(0, 50, 50)]
    [InlineData(2040, 14, 21)]
    [InlineData(4080, 5, 9)]
    [InlineData(7140, 1, 1)]
    public void ThePlaceFollowsTheBallsAndStandsStillOnceTheRaceIsOver(int balls, int best, int worst)
    {
        using var game = new TestGame().AtHome(12);
        var race = game.JoinBallRace();
        race.MarkOpened();
        race.AddCollectedBalls(balls);
        // Zero lies outside the range of each row, so the test also fails if the end of the race
        // is not announced.
        var rankAsItEnded = 0;
        race.OnEventStateChanged += () => rankAsItEnded = race.MyPlayer!.Rank;

        game.End(race);
        race.AddCollectedBalls(5000);
        game.MoveClock(days: 1);
        race.ForceUpdateEvent();

        Assert.InRange(rankAsItEnded, best, worst);
        Assert.Equal(rankAsItEnded, race.MyPlayer!.Rank);
    }

    [Fact]
    public void WhoPlaysOnPastMidnightSeesTheRaceEndAndItsPlacesKept()
    {
        using var game = new TestGame().AtHome(12);
        var race = game.JoinBallRace();
        race.AddCollectedBalls(20_000);
        var end = race.EndTime;

        // Stops five seconds short of the end, so that the race has to cross it while the game
        // simply runs. No ForceUpdateEvent helps it along, and it has ten seconds to do so.
        game.MoveClock((float)(end - game.Get<IDateTimeService>().ServerNow).TotalDays - 5f / 24 / 3600);
        game.RunUntil(() => race.EventState == LiveEventState.FinishedUnclaimed, withinSeconds: 10);
        Assert.Equal((end, 1, 20_000), (race.EndTime, race.MyPlayer!.Rank, race.MyPlayer.TotalCollectedBalls));

        // Claiming moves the service on to the next race, which ends exactly a week after this
        // one.
        race.ClaimRewards();
        Assert.Equal(end.AddDays(7), race.EndTime);
    }

    [Fact]
    public void TheWinnerIsPaidOnceThoughTheGameIsClosedOverThePrizesAndTheNextRaceStartsAtNothing()
    {
        using var folder = new TemporaryFolder();
        DateTime friday;
        using (var game = new TestGame(dataFolder: folder.Path).AtHome(21))
        {
            var race = game.JoinBallRace();
            // The S gear token goes to one event a week, so races are played through until this
            // one has it. Three may pass without it; if the fourth has none either, the assertion
            // stops the loop.
            for (var weeks = 0; !game.Get<IWeeklyTopTokenService>().IsGivingSGearTokenThisWeek(race); weeks++)
            {
                Assert.True(weeks < 3);
                game.End(race);
                race.FinishEvent();
                game.JoinBallRace();
            }

            race.AddCollectedBalls(20_000);
            game.End(race);
            // Counted after the race has ended but before the claim, so the difference is the
            // prize alone.
            var designs = Designs(game);
            game.Player.PressWhenReady("raceNotice");
            game.Player.PressWhenReady("claim");

            // No reward panel is clicked away before this point: the prizes must be in the account
            // once claim is pressed, because the game is closed while they are still being shown.
            Assert.InRange(Designs(game) - designs, 90, 150);
            Assert.Equal(1, game.Get<ISGearTokensService>().Amount);
            friday = game.Get<IDateTimeService>().Now;
        }

        using var again = new TestGame(dataFolder: folder.Path).Loaded();
        again.MoveClockTo(friday);
        again.World.Run(2);
        Assert.Equal(LiveEventState.Inactive, again.Get<ITolvatRaceService>().EventState);
        Assert.Equal(0, again.JoinBallRace().MyPlayer!.TotalCollectedBalls);

        // Adds up the designs of each gear slot, as the prize may fall to any of them.
        static long Designs(TestGame game) => Enum.GetValues<GearSlotType>().Sum(game.Get<IDesignsService>().GetDesignsAmount);
    }

    [Fact]
    public void WhatWaitsForThePlacesGoesOnOnlyAfterThePrizes()
    {
        using var game = new TestGame().AtHome(12);
        using var player = new AutoPlayer(game);
        game.End(game.JoinBallRace());
        var (panels, closings) = (game.Get<IPanelService>(), 0);
        // The callback stands for whatever waits for the rankings panel. It must still be uncalled
        // when the first card pack opens, and may come only after the AutoPlayer has clicked
        // through the rewards.
        panels.Open<IUITolvatRaceRankingsPanel>(new UITolvatRaceRankingsPanelData(() => closings++));

        game.Player.PressWhenReady("claim");
        game.World.Run(2);
        Assert.Equal(0, closings);
        Assert.True(panels.IsOpen<ICardPackOpenPanel>());

        game.RunUntil(() =>
        {
            player.MoveOn();
            return closings > 0;
        });
        Assert.False(panels.IsOpen<IRewardPanel>());
    }

    [Fact]
    public void ABattlesBallsCountAreDoubledOnceAndLeadToTheLanes()
    {
        using var game = new TestGame().AtChapter(13);
        using var player = new AutoPlayer(game);
        var race = FightOnAThursday(game, player);
        race.CachePlayersTotalBalls(); // As one who has looked at the lanes before.

        player.PlayUntil<FightState>(wave: 6);
        game.Get<ILevelBehaviour>().GotoWinStateImmediate();
        game.RunUntil(() => game.Player.CanPress("double"));
        var balls = game.Get<IMainChaptersBattleService>().GetTolvatRaceBalls();
        Assert.InRange(balls, 20, 2000);
        Assert.Equal(balls, race.MyPlayer!.TotalCollectedBalls);

        game.Player.Press("double");
        // The total must become twice the battle's balls, not three times: doubling adds the same
        // amount once more to what was already credited on winning.
        game.RunUntil(() => race.MyPlayer.TotalCollectedBalls == 2 * balls);
        game.RunUntil(() => game.Player.CanPress("continue"));
        Assert.False(game.Player.CanPress("double"));

        // Tier 1 is 150 balls wide, so a total of, say, 60 goes to 210 and enters tier 2. That
        // climb since the cached total is what brings up the lanes at home.
        race.AddCollectedBalls(150);
        player.GoHome();
        game.RunUntil(() => game.Player.Sees("lanes"));
        Assert.Empty(game.Log.Warnings);
    }

    [Fact]
    public void WhoHasNeverLookedAtTheLanesFindsTheirRunnerInTheNewOneAtHome()
    {
        using var game = new TestGame().AtChapter(13);
        using var player = new AutoPlayer(game);
        // 200 balls are past the 150 of tier 1. With no total cached beforehand there is no climb
        // to show, so the runner is simply expected in tier 2, without the lanes.
        FightOnAThursday(game, player).AddCollectedBalls(200);
        game.Get<ILevelBehaviour>().GotoWinStateImmediate();

        player.GoHome();
        game.World.Run(5);

        Assert.False(game.Player.Sees("lanes"));
        Assert.Equal(2, game.World.Find<UITolvatRaceTierItem>()!.Tier);
        Assert.InRange(game.World.FindAll<UITolvatRaceTierPlayerAvatar>().Single(runner => runner.Player.IsLocalPlayer)
            .Transform.LocalPosition.X, -410, 410);
    }

    [Fact]
    public void ABattleThatIsLeftInTheMiddleOfABoardKeepsWhatTheCounterShowed()
    {
        using var game = new TestGame().AtChapter(13);
        using var player = new AutoPlayer(game);
        var race = FightOnAThursday(game, player);
        var battle = game.Get<IMainChaptersBattleService>();
        player.PlayUntil(() => battle.GetTolvatRaceBalls() > 0);
        var balls = battle.GetTolvatRaceBalls();

        game.Get<ILevelBehaviour>().LeaveBattle();
        race.ForceUpdateEvent();

        Assert.Equal(balls, race.MyPlayer!.TotalCollectedBalls);
    }

    [Fact]
    public void ABoardThatIsPlayedAgainAfterARestartCountsOnce()
    {
        using var folder = new TemporaryFolder();
        int before, inHand;
        DateTime thursday;
        using (var game = new TestGame(dataFolder: folder.Path).AtChapter(13))
        {
            using var player = new AutoPlayer(game);
            var race = FightOnAThursday(game, player);
            var battle = game.Get<IMainChaptersBattleService>();
            // The resume point is read while balls are being thrown, and only once it holds race
            // balls in hand, or the comparison at the end would be with zero.
            player.PlayUntil(() => player.State is ThrowBallsState && battle.GetResumePoint().RaceBallsInHand > 0);
            (before, inHand, thursday) =
                (battle.GetTolvatRaceBalls(), battle.GetResumePoint().RaceBallsInHand, game.Get<IDateTimeService>().Now);
            // Plays on past the resume point, so that the game closes with balls that will be
            // earned again. If 12 were counted at the resume point and 15 at closing, the race
            // must stand at 12 after the restart.
            player.PlayUntil(() => battle.GetTolvatRaceBalls() > before);
        }

        using var again = new TestGame(dataFolder: folder.Path).SavesLoaded();
        // The clock is set before loading goes on, so that the race and the battle are taken up on
        // the day they were left.
        again.MoveClockTo(thursday);
        using var resumed = new AutoPlayer(again.Loaded());
        again.RunUntil(() =>
        {
            resumed.MoveOn();
            return resumed.State is ThrowBallsState;
        });

        again.Get<ITolvatRaceService>().ForceUpdateEvent();
        Assert.Equal((before, inHand),
            (again.Get<ITolvatRaceService>().MyPlayer!.TotalCollectedBalls, again.Get<BallsSpawner>().TolvatRaceBalls));
    }

    /// <summary>
    /// Leaves the game in the battle scene with the race joined. It goes home first because joining
    /// and the play button both belong there.
    /// </summary>
    static ITolvatRaceService FightOnAThursday(TestGame game, AutoPlayer player)
    {
        player.GoHome();
        var race = game.JoinBallRace();
        game.Player.PressWhenReady("play");
        game.ArriveAt(ScenesNames.BATTLE);
        return race;
    }
}
