/*
 * Tests the chapter race both inside a running game and on its bare data. The game tests join a
 * race through TestGame, gather stars, move the clock, and then read the lava scene, the
 * leaderboard panel or the services. The data tests build a ChapterRaceData with Race and put it
 * through the bots or a merge, so they can set stars, rank and start time directly. OpenLava is
 * the common way into the scene, and MoveForADay is the common way to let rivals run. Stars are
 * gathered after joining, because progress is counted from the race a player is in.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Common.GameFlow;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PanelService;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Engine;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Events.ChapterRace;
using Brimvale.UI.Events.ChapterRace;

namespace Brimvale.Events.Tests;

public sealed class ChapterRaceTests
{
    static readonly DateTime Start = new(2026, 3, 2);

    [Fact]
    public void RunnersHopFromWhereTheyLastStoodAndThenTheViewCanBeDragged()
    {
        using var game = new TestGame().AtHome(chaptersWon: 3);
        var race = game.JoinChapterRace();
        game.GatherStars(8);
        var scene = OpenLava(game);
        // Nobody has landed yet on a first visit, so the runner has no stone until the hops are
        // over.
        Assert.Null(scene.Avatars[0].Stone);
        game.RunUntil(() => !scene.Avatars.Any(avatar => avatar.IsTravelling));
        // Integer division rounds down to a stone: 8 stars give 8 / 5 * 5 = 5. A runner with fewer
        // than 5 stars must still stand on a stone, the one for 0.
        Assert.All(scene.Avatars, avatar => Assert.Equal(avatar.Player.NewProgression / 5 * 5, avatar.Stone!.NumChapters));
        game.Player.PressWhenReady("back");
        // The second lets the closing finish; without it OpenLava could find the scene that is
        // being left.
        game.World.Run(1);

        game.GatherStars(15);
        scene = OpenLava(game);
        var (own, left) = (scene.Avatars[0], scene.Avatars[0].Stone!);
        // The second visit begins on stone 5, where the first one ended, and that stone has sunk
        // already. Dragging stays locked while runners hop.
        Assert.Equal((5, true, false), (left.NumChapters, left.IsSunk, scene.CameraController.CanScroll));
        game.RunUntil(() => scene.CameraController.CanScroll);
        // 8 + 15 = 23 stars, which rounds down to stone 20. That stone has sunk too, yet the
        // runner stays visible and in the race.
        Assert.Equal((20, true, true, true), (own.Stone!.NumChapters, own.Stone.IsSunk, own.IsVisible, race.RaceEntered));

        var before = own.Transform.Position.Y;
        game.Player.Drag(new(540, 1200), new(540, 800));
        // The finger travels 400 in y, and the runner must go more than 200 the same way.
        Assert.True(own.Transform.Position.Y < before - 200);
    }

    [Fact]
    public void TheWinnerSeesTheCheeringAndIsPaidOnceAlsoWhenQuittingAtOnce()
    {
        // The folder outlives the three games, so each one starts from what the one before it
        // saved.
        using var folder = new TemporaryFolder();
        using (var first = new TestGame(dataFolder: folder.Path).AtHome(chaptersWon: 3))
        {
            first.JoinChapterRace();
            first.GatherStars(80);
            // No frame runs after this jump, so showing the finish is left to the next game.
            first.Get<IDateTimeService>().AddHours(3 * 24);
        }

        long paid;
        using (var second = new TestGame(dataFolder: folder.Path).Loaded())
        {
            var scene = OpenLava(second);
            second.RunUntil(() => !scene.Avatars.Any(avatar => avatar.IsTravelling));
            // The order matters here: the hops end, the winner jumps within 3 seconds, and the
            // list follows within 5 more.
            second.RunUntil(() => scene.Avatars[0].Jumping, withinSeconds: 3);
            second.RunUntil(() => second.Player.Sees("list"), withinSeconds: 5);
            second.Player.PressWhenReady("claim");
            // The amount is read straight after the press and the game is disposed without another
            // frame. A payment that waited for an animation would be missing here.
            paid = second.Get<IDiamondsService>().GetAmount();
            Assert.True(paid >= 100);
        }

        using var game = new TestGame(dataFolder: folder.Path).Loaded();
        // Two seconds give a second payment time to show. The unchanged amount and the inactive
        // state prove that both the prize and the claim were saved.
        game.World.Run(2);
        Assert.Equal(paid, game.Get<IDiamondsService>().GetAmount());
        Assert.Equal(LiveEventState.Inactive, game.Get<IChapterRaceService>().EventState);
    }

    [Fact]
    public void TheButtonAtHomeGreetsNewStarsOnComingBack()
    {
        using var game = new TestGame().AtHome(chaptersWon: 3);
        var race = game.JoinChapterRace();
        game.GatherStars(6);

        game.Get<IGameFlowService>().ReloadMainMenu();
        // The wait ends once all 6 stars count as seen. The button must still want to shake at
        // that point, although the count holds nothing new any more.
        game.RunUntil(() => race.LastSeenTotalNewChapters == 6);

        Assert.True(game.World.Find<UIChapterRaceShortcut>()!.ShouldShake);
    }

    [Fact]
    public void ThePanelClosesAfterTheLastPrizeAndOnlyThenSaysSo()
    {
        using var game = new TestGame().AtHome(chaptersWon: 3);
        game.JoinChapterRace();
        game.GatherStars(80);
        game.MoveClock(days: 3);
        var closings = 0;
        game.Get<IPanelService>().Open<IUIChapterRaceLeaderboardPanel>(new UIChapterRaceLeaderboardPanelData(() => closings++));
        game.Player.PressWhenReady("claim");
        game.World.Run(2);
        // Claiming alone must not report a closing, since the prizes are still on show.
        Assert.Equal(0, closings);

        // The limit of 100 rounds, 50 seconds of game time, turns a panel that stays open into a
        // failed assertion instead of an endless loop.
        for (var clicks = 0; clicks < 100 && closings == 0; clicks++)
        {
            game.Player.Tap(new(540, 1640));
            game.Player.Back();
            game.World.Run(0.5f);
        }

        // One closing means the callback did not run twice. Searching inactive objects as well
        // shows that the scene is gone and not just hidden.
        Assert.Equal((1, null), (closings, game.World.Find<ChapterRaceLavaScene>(includeInactive: true)));
    }

    [Fact]
    public void WhoOnlyWatchedClosesTheRaceAndJoinsTheNextByHand()
    {
        using var game = new TestGame().AtHome(chaptersWon: 3);
        var race = game.JoinChapterRace();
        OpenLava(game);
        var rankAtTheEnd = 0;
        // The rank is taken when the state changes, because the 200 stars gathered after the end
        // must not lift it.
        race.OnEventStateChanged += () => rankAtTheEnd = race.MyPlayer!.Rank;
        game.MoveClock(days: 3);
        game.GatherStars(200);
        // Without stars the player is last of 50, so the panel shows the text for no prize and
        // offers no claim.
        Assert.Equal((50, true, false), (rankAtTheEnd, game.Player.Sees("noPrize"), game.Player.Sees("claim")));
        game.Player.PressWhenReady("back");

        // With the 3 days before, this makes 14, when the next race is open but waits to be
        // joined.
        game.MoveClock(days: 11);
        game.RunUntil(() => race.EventState == LiveEventState.ActiveNotJoined);
        game.Get<IPlayerInfoService>().SetPlayerName("Wren");
        game.Get<IUILiveEventOpener>().Open(race, game.Get<IPanelService>());
        game.Player.PressWhenReady("join");
        // Neither the 200 late stars nor the old field carry over: the new race starts at 0 with
        // 50 runners.
        Assert.Equal((0, 50, true), (race.MyPlayer!.NewProgression, race.Players.Count, race.RaceEntered));
    }

    [Fact]
    public void AClockThatWasAheadAndIsSetRightCostsNoStars()
    {
        using var game = new TestGame().AtHome(chaptersWon: 3);
        var race = game.JoinChapterRace();
        game.GatherStars(20);
        game.MoveClock(days: 3);
        game.RunUntil(() => race.EventState == LiveEventState.FinishedUnclaimed);

        // Going back into the race's time must reopen it from FinishedUnclaimed with its 20 stars,
        // so that 5 more make 25.
        game.MoveClock(days: -3);
        game.RunUntil(() => race.EventState == LiveEventState.ActiveJoined);
        game.GatherStars(5);
        race.ForceUpdateEvent();

        Assert.Equal(25, race.MyPlayer!.NewProgression);
    }

    [Fact]
    public void OnlyTheWinnerOfTheChosenWeekGetsTheToken()
    {
        using var game = new TestGame().AtHome(chaptersWon: 24);
        var (race, weekly) = (game.Get<IChapterRaceService>(), game.Get<IWeeklyTopTokenService>());
        // Races are 14 days apart, and up to three moves are tried to reach one that gives the
        // token. If none does, the next assertion fails.
        for (var races = 0; races < 3 && !weekly.IsGivingSGearTokenThisWeek(race); races++) game.MoveClock(days: 14);

        Assert.Equal(ERewardType.SGearTokens, race.GetRewardInfosForRank(1)[^1].GetRewardType());
        // Ranks 0 and 41 lie outside the paid range and get an empty list. Rank 1 has 3 rewards,
        // the token being the last.
        Assert.Equal([0, 3, 2, 1, 0], new[] { 0, 1, 2, 40, 41 }.Select(rank => race.GetRewardInfosForRank(rank).Count));
    }

    /// <summary>
    /// The first two rows allow the same gain of 3.8 to 9.5 in a day: an unwatched race and a rival
    /// ahead share one pace. A rival behind gains 20.9 to 30.4. At that pace 70 would pass 90, but
    /// the last row holds it to 78.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 100, 3.8f, 9.5f)] // Nobody is looking.
    [InlineData(true, 20, 10, 23.8f, 29.5f)] // Ahead of the player.
    [InlineData(true, 0, 5, 20.9f, 30.4f)]
    [InlineData(true, 70, 75, 74, 78)] // At the ceiling.
    public void ARivalsPaceDependsOnThePlayer(bool isEntered, int rivalStars, int playerStars, float least, float most)
    {
        var race = Race(playerStars, new ChapterRacePlayerData { NewPurpleStarsAmount = rivalStars, BotType = BotType.VERY_HARD });
        race.RaceEntered = isEntered;

        MoveForADay(race, playerStars, rank: 2);

        // Index 1 is the rival, because Race puts the local player at 0.
        Assert.InRange(race.Players[1].NewPurpleStarsAmount, least, most);
    }

    [Theory]
    [InlineData(1, 19, true)]
    [InlineData(2, 19, false)]
    [InlineData(1, 18, false)]
    public void OnlyALeaderWhoIsAheadOfThePlanIsChased(int rank, int stars, bool isChased)
    {
        // The rivals all start at 0 stars, so the row with rank 2 shows that the given rank
        // decides and not a comparison of stars.
        var race = Race(stars, [.. Enumerable.Range(0, 30).Select(_ => new ChapterRacePlayerData { BotType = BotType.VERY_HARD })]);

        MoveForADay(race, stars, rank);

        Assert.Equal(isChased, race.Players.Exists(runner => runner.IsChasing));
    }

    [Fact]
    public void AMergeNeitherLosesARaceNorBringsBackAClaimedOne()
    {
        // An idle save has no players and waits for the race 14 days on. Its finished windows hold
        // the start ticks of races that are over.
        ChapterRaceData Idle(DateTime finished) =>
            new() { StartTime = Start.AddDays(14), FinishedWindows = finished == default ? [] : [finished.Ticks] };
        void AssertKept(int? stars, Func<ChapterRaceData> one, Func<ChapterRaceData> other)
        {
            // Both directions are tried, as either device may do the merging. The factories supply
            // fresh data for each, because MergeWith changes the object it is called on.
            foreach (var (local, remote) in new[] { (one(), other()), (other(), one()) })
            {
                local.MergeWith(remote);
                Assert.Equal(stars, local.Players.FirstOrDefault()?.GetProgression());
            }
        }

        AssertKept(30, () => Race(30), () => Race(12));
        AssertKept(30, () => Race(30), () => Idle(finished: default));
        // The finished window has the same start as the race with 30 stars, so the race was
        // claimed elsewhere and is dropped. Without players the progression reads as null.
        AssertKept(null, () => Race(30), () => Idle(finished: Start));
    }

    [Fact]
    public void ATableOfKindsAndAmountsIsSummedAndPaysOnlyKeys()
    {
        using var game = new TestGame().SavesLoaded();
        ERewardType[] kinds = [ERewardType.SChestKeys, ERewardType.EpicChestKeys, ERewardType.SGearTokens, ERewardType.EpicChestKeys];
        var table = kinds.Select(kind => new ChapterRaceRewardData { RewardType = kind, Amount = 2 }).ToList();

        // Sums keep the order in which kinds first appear; the two epic entries make 2 + 2 = 4.
        Assert.Equal([2, 4, 2], table.SumByType().Select(sum => sum.Amount));
        // With 10 players the epic keys grow from 4 to 16, while the other two kinds stay at 2.
        Assert.Equal([2, 16, 2], table.SumByType(playerCount: 10).Select(sum => sum.Amount));
        // Gear tokens give no reward object here, so their place in the list is null.
        Assert.Equal([kinds[0], kinds[1], null, kinds[3]],
            table.Select(entry => entry.ToReward(game.Get<IRewardsService>())?.GetPreview().GetRewardType()));
    }

    [Fact]
    public void ARaceInChaptersIsReportedUnderItsDayAndMonth()
    {
        List<object> sent = [];
        var analytics = new ChapterRaceAnalyticsService(Answering.As<IAnalyticsService>((_, given) =>
        {
            // The event name is the first argument and its parameters are the fourth. The expected
            // list also relies on the order in which the parameters were added.
            sent.AddRange([given[0]!, .. ((Dictionary<string, object>)given[3]!).Values]);
            return null;
        }), new MemoryLog());

        analytics.TrackChapterRaceStarted(Start);
        analytics.TrackChapterRaceFinished(rank: 7, numChaptersCompleted: 3, Start);

        // 2 March becomes 0203, the day before the month.
        Assert.Equal(["race_start", "Chapter Race 0203", "chapter_race", "race_finish", 7, 3, "Chapter Race 0203", "chapter_race"], sent);
    }

    static ChapterRaceLavaScene OpenLava(TestGame game)
    {
        game.RunUntil(() => game.Player.Sees("places") || game.Player.CanPress("ChapterRace"));
        // The scene may have opened by itself, in which case there is no button to press.
        if (!game.Player.Sees("places")) game.Player.Press("ChapterRace");
        game.RunUntil(() => game.World.Find<ChapterRaceLavaScene>() != null);
        return game.World.Find<ChapterRaceLavaScene>()!;
    }

    static ChapterRaceData Race(int stars, params ChapterRacePlayerData[] rivals)
    {
        // The bots move a rival from its last update, so this makes the later move exactly one day
        // long.
        Array.ForEach(rivals, rival => rival.LastUpdateTime = Start);
        return new ChapterRaceData
        {
            StartTime = Start,
            EndTime = Start.AddDays(3),
            RaceEntered = true,
            Players = [new ChapterRacePlayerData { IsLocalPlayer = true, NewPurpleStarsAmount = stars }, .. rivals],
        };
    }

    static void MoveForADay(ChapterRaceData race, int stars, int rank)
    {
        // The game is needed just for its bot definitions. The fixed seed gives the same moves on
        // each run.
        using var game = new TestGame().SavesLoaded();
        // Stars and rank are handed over as given and not worked out from the race, so callers can
        // combine them freely.
        var player = new ChapterRacePlayerInfo(true, "", "", default, null, null, null) { NewPurpleStarProgression = stars, Rank = rank };
        new ChapterRaceBots(game.Get<DefinitionLibrary>().All<ChapterRaceBotsConfig>().Single(), new SeededRandom(1))
            .Move(race, player, Start.AddDays(1), isOngoing: true);
    }
}
