/*
 * Plays the daily packs that are filled by purple stars, partly through the screen and partly
 * through the service behind it. The constructor starts a game on a temporary folder, and a test
 * can dispose that game and start another on the same folder to see what was saved. Win claims
 * stars and then lets time pass, so that the row of packs has them before a button is pressed.
 * Tests about days call CreateDailyPacks themselves or move the clock, then run the world for a
 * moment so that the change is noticed.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.PanelService;
using Brimvale.Common.Players;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;
using Brimvale.Features.PurpleStars;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Rewards.Tests;

public sealed class DailyPackTests : IDisposable
{
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("brimvale-packs");
    TestGame _game;

    public DailyPackTests() => _game = Start();

    IPurpleStarsDailyPacksService Packs => _game.Get<IPurpleStarsDailyPacksService>();
    int Coins => (int)_game.Get<ICoinsService>().GetAmount();
    bool IsPackShown => _game.Get<IPanelService>().IsOpen<ICardPackOpenPanel>();

    /// <summary>
    /// The game goes first because its data lives in the folder that is deleted next.
    /// </summary>
    public void Dispose()
    {
        _game.Dispose();
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void AGameThatEndsWhileAPackOpensLosesNothingAndPaysNothingTwice()
    {
        var before = Coins;
        Win(stars: 4);
        _game.Player.Press("pack1");
        _game.World.Run(0.5f);
        Assert.True(IsPackShown);

        // The pack is cut off half a second into opening. The second game reads the same folder,
        // so what it shows comes from the save alone.
        _game.Dispose();
        _game = Start();
        _game.Player.PressWhenReady("pack1");
        _game.World.Run(0.5f);

        // The pack was saved as opened, so pressing it again shows no panel. The 120 coins and 5
        // shards are there once, one pack is counted, and the 4 stars still stand.
        Assert.False(IsPackShown);
        Assert.Equal((before + 120, 5), (Coins, _game.Get<ICardUpgradeService>().GetServiceItem("ya_triple")!.ShardsAmount));
        Assert.Equal((1, 4), (_game.Get<IRewardPacksService>().GetTotalOpenedPacks(), Packs.GetCollectedPurpleStarsToday()));
    }

    [Fact]
    public void ADaysPacksAreClickedThroughQuicklyAndNewOnesComeAtMidnight()
    {
        Packs.SetTotalDailyPackOpened(8);
        _game.World.Run(1.1f);
        Win(stars: 14);
        var start = _game.World.Clock.RealTime;

        for (var i = 1; i <= 4; i++)
        {
            _game.Player.PressWhenReady($"pack{i}");
            // Each pass presses whichever button is available and gives the panel 0.2 seconds to
            // react. The limit of 25 seconds is measured from before the first pack, so it covers
            // all four together.
            for (_game.World.Run(0.3f); IsPackShown; _game.World.Run(0.2f))
            {
                if (new[] { "continue", "next" }.FirstOrDefault(_game.Player.CanPress) is { } button) _game.Player.Press(button);
                Assert.InRange(_game.World.Clock.RealTime - start, 0, 25);
            }
        }

        Assert.Contains(_game.Player.VisibleTexts, text => text.StartsWith("New packs in 11:"));
        // The countdown reads 11 hours and some minutes, so 12 hours are enough to pass midnight.
        // The total of 12 is the 8 set at the start plus the four opened here.
        _game.Get<IDateTimeService>().AddHours(12);
        _game.World.Run(1.1f);
        Assert.DoesNotContain(_game.Player.VisibleTexts, text => text.StartsWith("New packs"));
        Assert.Equal((false, 0, 12), (Packs.IsPackOpened(0), Packs.GetCollectedPurpleStarsToday(), Packs.GetTotalDailyPackOpened()));
        _game.ThrowOnErrors();
    }

    [Fact]
    public void AClockThatRanAheadDoesntHoldTheRow()
    {
        var clock = _game.Get<IDateTimeService>();
        Packs.SetTotalDailyPackOpened(8);
        clock.AddHours(24 * 40);
        _game.World.Run(1.1f);
        Packs.OpenPack(0);

        // The pack was opened on a day 40 days ahead. Once the clock is back, the next reset must
        // be tomorrow's and not the one after that far day, while the pack stays opened.
        clock.ResetOffset();
        _game.World.Run(1.1f);
        Assert.Equal((clock.ServerNow.Date.AddDays(1), true), (Packs.GetNextDailyResetDT(), Packs.IsPackOpened(0)));
    }

    [Fact]
    public void ALossInTheSecondChapterBringsKinderPacksWhileThereAreAny()
    {
        _game.Get<IPlayerStatisticService>().RegisterLose(1);

        // The query is lazy, so the packs are made while the assertion reads them, and each is
        // opened before the next is created. The last entry of the history is what the pack ended
        // up as.
        var packs = Enumerable.Range(0, 4).Select(index =>
        {
            Packs.CreateAndClaimRandomRewards(index, out var history, out var name);
            Packs.OpenPack(index);
            return $"{name} {history[^1]}";
        });

        Assert.Equal(["DailyTraining pack-paper", "DailyTraining pack-waxed", "DailyTraining pack-velvet", "DailyFTUE pack-paper"], packs);
    }

    [Fact]
    public void StarsFromBeforeThePacksFillRowAfterRow()
    {
        var old = new PurpleStarsDailyPacksData { pendingPurpleStars = 25 };
        var config = (PurpleStarsConfig)_game.Get<IPurpleStarsConfig>();
        var repository = new PurpleStarsDailyPacksRepository(InMemoryDataHandler.Create(), old, config);
        // A service of its own is built here, because the old save with 25 waiting stars has to
        // arrive through OnDataFound after Initialize.
        using var packs = _game.Get<IInstantiator>().Create<PurpleStarsDailyPacksService>(repository, config);
        packs.Initialize();
        repository.OnDataFound(old);

        List<int> opened = [];
        // Training packs are used up first and are not counted in the list. The loop also ends
        // when the row has no full pack left.
        for (var index = 0; packs.IsTrainingPack() && packs.CanOpenPack(); index++) packs.OpenPack(index);
        for (var day = 0; day < 3; day++)
        {
            packs.CreateDailyPacks();
            opened.Add(OpenAll());
        }

        Assert.Equal([4, 1, 0], opened);

        int OpenAll()
        {
            // The count comes from the service's total and not from the index, which starts at 0
            // again for each day's row.
            var before = packs.GetTotalDailyPackOpened();
            for (var index = 0; packs.CanOpenPack(); index++) packs.OpenPack(index);
            return packs.GetTotalDailyPackOpened() - before;
        }
    }

    /// <summary>
    /// The rows agree with three stars to a pack. With 7 stars and one pack opened, a second full
    /// pack is handed over as 3 and the odd star is dropped. With 2 stars and 2 still flying, three
    /// make a full pack and the fourth counts for the new day, so the row holds 4.
    /// </summary>
    [Theory]
    [InlineData(7, 1, 0, 3, 0)]
    [InlineData(8, 0, 1, 9, 0)]
    [InlineData(2, 0, 2, 3, 1)]
    [InlineData(2, 0, 0, 0, 0)]
    [InlineData(14, 4, 2, 0, 2)]
    public void MidnightHandsOverThePacksThatAreFull(int stars, int opened, int flying, int row, int pending)
    {
        Packs.SetTotalDailyPackOpened(8);
        _game.World.Run(1.1f);
        Packs.SetCollectedPurpleStarsToday(stars);
        for (var index = 0; index < opened; index++) Packs.OpenPack(index);
        Packs.SetPendingPurpleStars(flying);

        Packs.CreateDailyPacks();

        Assert.Equal((row + pending, pending), (Packs.GetStarsInRow(), Packs.GetCollectedPurpleStarsToday()));
        Assert.Equal(row + pending >= 3, Packs.CanOpenPack());
        Assert.False(Packs.IsPackOpened(0));
    }

    [Fact]
    public void APackThatIsHandedOverStaysWhatItWas()
    {
        Packs.SetTotalDailyPackOpened(8);
        _game.World.Run(1.1f);
        Packs.SetCollectedPurpleStarsToday(12);
        for (var index = 0; index < 3; index++) Packs.OpenPack(index);

        // The fourth pack was left unopened, so it comes first on the next day and keeps its level
        // 2. The stars are set after the check and so affect the next handover: one day brings
        // none, the next brings three, and the levels must hold after both.
        foreach (var won in new[] { 0, 3 })
        {
            Packs.CreateDailyPacks();
            Assert.Equal([2, 0, 1, 2], Enumerable.Range(0, 4).Select(Packs.GetDailyChestLevelAtIndex));
            Packs.SetCollectedPurpleStarsToday(won);
        }

        Packs.CreateDailyPacks();
        Assert.Equal([2, 0, 1, 2], Enumerable.Range(0, 4).Select(Packs.GetDailyChestLevelAtIndex));
    }

    /// <summary>
    /// On the same day the opened marks are joined: two totals of 9 with different packs opened
    /// give 10. Otherwise the later day wins, and unspent stars of the earlier day are kept. In the
    /// last row the total rose from 9 to 11 with one pack marked today, so one older pack was
    /// opened and 3 of the 6 older stars remain.
    /// </summary>
    [Theory]
    [InlineData("5 x... 4 9", "5 .x.. 7 9", "5 xx.. 7 10")]
    [InlineData("5 xxxx 12 13", "6 .... 2 9", "6 .... 2 13")]
    [InlineData("5 xx.. 8 11", "0 .... 0 0", "5 xx.. 8 11")]
    [InlineData("5 .... 3 9", "6 .... 2 9", "6 .... 2 9 3")]
    [InlineData("5 x... 3 9", "6 .... 0 8 3", "6 .... 0 9")]
    [InlineData("5 .... 6 9", "7 x... 3 11", "7 x... 3 11 3")]
    public void TwoDevicesNeverReopenAPack(string one, string other, string merged)
    {
        // The result must not depend on which device does the merging. MergeWith changes its own
        // side, so the texts are read afresh for each direction.
        foreach (var (own, theirs) in new[] { (Read(one), Read(other)), (Read(other), Read(one)) })
        {
            own.MergeWith(theirs);
            Assert.Equivalent(Read(merged), own);
        }

        // The day, the opened packs, today's stars, all packs ever opened, the stars of earlier days.
        static PurpleStarsDailyPacksData Read(string text)
        {
            var words = text.Split(' ');
            var data = new PurpleStarsDailyPacksData
            {
                openedPacks = [.. words[1].Select(mark => mark == 'x')],
                collectedPurpleStarsToday = int.Parse(words[2]),
                totalOpenedPacks = int.Parse(words[3]),
                keptPurpleStars = int.Parse(words.ElementAtOrDefault(4) ?? "0"),
            };
            data.refreshDate = StoredDate.Write(DateTime.MinValue.AddDays(int.Parse(words[0])));
            return data;
        }
    }

    [Fact]
    public void ABatchShowsEachPackAndThenTheRest()
    {
        var rewards = _game.Get<IRewardsService>();
        var isDone = false;
        // The tokens stand first on purpose: the packs must still be shown before them, as the
        // loop below expects.
        IReward[] batch = [rewards.CreateHeroTokensReward(5), Pack(), Pack()];

        rewards.OpenRewards(batch, default, () => isDone = true);

        Assert.All(batch, reward => Assert.True(reward.IsClaimed()));
        foreach (var isPack in new[] { true, true, false })
        {
            _game.World.Run(1);
            Assert.Equal((isPack, false), (IsPackShown, isDone));
            _game.Player.Back();
            if (isPack) _game.Player.PressWhenReady("continue");
        }
        _game.RunUntil(() => isDone, withinSeconds: 2);

        IReward Pack() => Packs.GetPackByIndex(0).GetReward(_game.Get<Container>()).Single();
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void TheLessonPointsAtAFullPackUntilItIsOpened(int stars)
    {
        Win(stars);
        Action<Action>? highlight = null;
        _game.Get<SignalBus>().Subscribe<SetOpenTutorialPackHighlightSignal>(signal => highlight = signal.Delegate);
        // Switching the row off and on makes it send its signal again, now that the test is
        // subscribed. Without this, highlight could still be null below.
        var row = _game.Player.Find("pack1").Object.Parent!.Parent!;
        row.SetActive(false);
        row.SetActive(true);
        var isDone = false;

        highlight!(() => isDone = true);
        _game.World.Run(1);

        // With 2 stars no pack is full, so the lesson ends at once and the play button stays
        // usable. With 3 it holds the play button back until the pack is pressed.
        Assert.Equal((stars < 3, stars < 3), (isDone, _game.Player.CanPress("play")));
        _game.Player.Press("pack1");
        _game.World.Run(1);
        Assert.Equal((true, stars == 3), (isDone, _game.Player.CanPress("next")));
    }

    /// <summary>
    /// The shared folder is what lets a second call continue from the first game's save.
    /// </summary>
    TestGame Start() => new TestGame(dataFolder: _folder.FullName).AtHome(chaptersWon: 1);

    void Win(int stars)
    {
        _game.Get<IRewardsService>().CreatePurpleStarsReward(stars).Claim(default, default);
        _game.World.Run(1.1f);
    }
}
