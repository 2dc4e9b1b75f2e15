/*
 * Runs a timed race on two machines and checks that the balls of the further one count, that a
 * wrong date loses nothing, and that the prizes are paid once. Each test has its own server with a
 * clock that can be set, since moving the time would disturb tests that shared it. InARace brings
 * a machine into the race, Race waits until its state is known, and CutOff plays a stretch that
 * reaches the disk but not the server.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PanelService;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.GameServer;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>The ball race on two machines, neither of which gets everything to the server before the other goes on.</summary>
public sealed class SharedRaceTests : IAsyncDisposable
{
    static readonly DateTimeOffset Thursday = new(2026, 3, 12, 12, 0, 0, TimeSpan.Zero);

    readonly TemporaryFolder _folder = new();
    readonly ServerClock _clock = new() { Now = Thursday };
    readonly GameServerHost _server;

    /// <summary>
    /// The server keeps this clock object, so setting its Now later moves the time of the running
    /// server.
    /// </summary>
    public SharedRaceTests() => _server = GameServerHost.Start(new(_folder.Path, "key") { Time = _clock });

    [Fact]
    public void ItGoesOnFromTheFurtherOneAndIsPaidOnce()
    {
        using var desk = InARace();
        Race(desk).AddCollectedBalls(100);
        desk.Sync();
        using var laptop = desk.Sibling().Start();
        // The laptop stands at 100 + 50 = 150 on its disk, while the server doesn't know of the
        // 50.
        CutOff(laptop, () => Race(laptop).AddCollectedBalls(50));
        desk.Game.World.MakeCurrent();
        Race(desk).AddCollectedBalls(700);
        desk.Sync();

        // The desk's 100 + 700 = 800 is further than 150 and is taken as it is. Adding up both
        // sides would give 850.
        Assert.Equal(800, Race(laptop.Start()).MyPlayer!.TotalCollectedBalls);
        laptop.Sync();
        Assert.Equal(800, Race(desk.Start()).MyPlayer!.TotalCollectedBalls);
        desk.Sync();

        _clock.Now = Thursday.AddDays(1);
        // A day later the race is over. The laptop sees its prizes waiting and is closed before it
        // claims them, so its files still say unclaimed when the desk is paid.
        CutOff(laptop.Start(), () => Assert.Equal(LiveEventState.FinishedUnclaimed, Race(laptop).EventState));
        Assert.NotEmpty(Race(desk.Start()).ClaimRewards());
        desk.Sync();

        // The laptop's own save would let it claim again, so it has to accept that the race is
        // done.
        Assert.Equal(LiveEventState.Inactive, Race(laptop.Start()).EventState);
        Assert.All([desk, laptop], machine => machine.Game.ThrowOnErrors());
    }

    // On a Saturday no race runs, and on a Thursday the player is taken into another one.
    [Theory]
    [InlineData(-40)]
    [InlineData(-42)]
    public void AStartWithAWrongDateLosesItOnNeither(int days)
    {
        using var desk = InARace();
        Race(desk).AddCollectedBalls(300);
        desk.Sync();
        using var laptop = desk.Sibling().Start();
        // The laptop is further, 300 + 50 = 350, and has that on its disk alone, so the wrong date
        // could lose it there as well as on the server.
        CutOff(laptop, () => Race(laptop).AddCollectedBalls(50));

        _clock.Now = Thursday.AddDays(days);
        // The result isn't needed. The call makes the machine deal with the race under the wrong
        // date before it syncs.
        Race(desk.Start());
        desk.Sync();
        Race(laptop.Start());
        laptop.Sync();
        _clock.Now = Thursday;

        Assert.Equal(350, Race(laptop.Start()).MyPlayer!.TotalCollectedBalls);
        laptop.Sync();
        Assert.Equal((LiveEventState.ActiveJoined, 350), (Race(desk.Start()).EventState, Race(desk).MyPlayer!.TotalCollectedBalls));
    }

    [Fact]
    public void OfTwoMachinesThatBothStandBeforeThePrizesOneIsPaid()
    {
        using var desk = InARace();
        Race(desk).AddCollectedBalls(700);
        desk.Sync();
        using var laptop = desk.Sibling();
        _clock.Now = Thursday.AddDays(1);
        desk.Start();
        laptop.Start();

        // The parts of a tuple are evaluated from left to right, so the desk claims first and the
        // laptop comes too late. No Sync is called between the two.
        Assert.Equal((true, false), (IsPaid(desk), IsPaid(laptop)));
        Assert.All([desk, laptop], machine =>
        {
            Assert.Equal(LiveEventState.Inactive, Race(machine).EventState);
            machine.Game.ThrowOnErrors();
        });

        static bool IsPaid(Machine machine)
        {
            machine.Game.World.MakeCurrent();
            machine.Game.Player.PressWhenReady("claim");
            machine.Game.World.Run(1);
            // The prizes can open either panel, so one of them being open counts as paid.
            return machine.Get<IPanelService>().IsOpen<IRewardPanel>() || machine.Get<IPanelService>().IsOpen<ICardPackOpenPanel>();
        }
    }

    [Fact]
    public void WithoutTheServerItsPlaceAtHomeSaysSo()
    {
        using var desk = InARace();
        // An empty stretch, used to get the joined race into the files and close the game. CutOff
        // mends the line at its end, so it is cut again before the start.
        CutOff(desk, () => { });
        desk.Line.State = ELine.Gone;
        desk.Start();
        Assert.True(desk.Game.Player.Sees("offline"));

        desk.Line.State = ELine.Sound;
        desk.Until(() => desk.Game.Player.CanPress("raceLane"), stepSeconds: 0.05f);
        Assert.False(desk.Game.Player.Sees("offline"));
    }

    public async ValueTask DisposeAsync()
    {
        // The server stores its saves in the folder, so it has to be closed before the folder
        // goes.
        await _server.DisposeAsync();
        _folder.Dispose();
    }

    Machine InARace()
    {
        var machine = new Machine(_server).Start(chaptersWon: 12);
        // The packs are set, and the twelve chapters won, before the wait for the race to be
        // joined.
        machine.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(24);
        machine.Until(() => machine.Get<ITolvatRaceService>().EventState == LiveEventState.ActiveJoined, stepSeconds: 0.05f);
        return machine;
    }

    static ITolvatRaceService Race(Machine machine)
    {
        var race = machine.Get<ITolvatRaceService>();
        // The state is not set right after a start, and reading the race too early would show
        // neither player nor result.
        machine.Until(() => race.EventState != LiveEventState.NotSet, stepSeconds: 0.05f);
        machine.Game.World.Run(1.1f);
        race.ForceUpdateEvent();
        return race;
    }

    static void CutOff(Machine machine, Action play)
    {
        machine.Game.World.MakeCurrent();
        machine.Line.State = ELine.Gone;
        play();
        // The files must be written before the game is closed, or the stretch would be lost. The
        // line is mended after closing, so this run can't send anything any more.
        machine.WaitForFiles();
        machine.Close();
        machine.Line.State = ELine.Sound;
    }
}
