/*
 * Runs two whole games on one account against a real server and checks what the game that stood
 * open does once the other has moved on. StartOn sets the server's day and starts the first
 * machine; Sibling or GoToAnother gives a second one that signs in to the same account. Each game
 * has its own world, so a test calls MakeCurrent before it works by hand on the other one, while
 * Until and Sync do so themselves. The rush and special days tests share AssertLetters for what
 * comes by letter after the end.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Common.GameFlow;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Mail;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Features.Battle.Flow;
using Brimvale.GameServer;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>A machine has stood open, and has not heard what the player has done on another one.</summary>
public sealed class LeftOpenMachineTests : IAsyncDisposable
{
    /// <summary>On which a rush begins.</summary>
    static readonly DateTimeOffset Friday = new(2026, 3, 20, 12, 0, 0, TimeSpan.Zero);

    readonly TemporaryFolder _folder = new();
    readonly ServerClock _clock = new();
    readonly GameServerHost _server;

    /// <summary>
    /// The server tells the time by _clock, so a test moves the server's day by setting Now.
    /// </summary>
    public LeftOpenMachineTests() => _server = GameServerHost.Start(new(_folder.Path, "key") { Time = _clock });

    [Fact]
    public void ARushsLetterBringsOnlyWhatTheOtherMachineHasLeft()
    {
        using var desk = StartOn(Friday);
        var rush = desk.Game.JoinRush();
        // Three stages are won and no prize is taken, so that one claim in AssertLetters leaves 3
        // - 1 = 2 for the letter.
        for (var stage = 0; stage < 3; stage++) rush.EndStage(win: true);

        AssertLetters(desk, "battle-rush-", prizes: 2, "BattleRush", "stage1/prize");
    }

    [Fact]
    public void TheSpecialDaysLetterBringsOnlyWhatTheOtherMachineHasLeft()
    {
        using var desk = StartOn(new(2026, 3, 9, 12, 0, 0, TimeSpan.Zero));
        desk.Get<ITutorialService>().SetIsGearCompleted(true);
        desk.Game.RunUntil(() => desk.Get<ISpecialDaysEventService>().HasRewardsToClaim());
        // Start closes the game and reads its files again, so the rewards have to be on the disk
        // by then.
        desk.WaitForFiles();
        _clock.Now += TimeSpan.FromDays(2);
        desk.Start();

        AssertLetters(desk, "special-days-", prizes: 2, "days", "free1");
    }

    [Fact]
    public void PrizesWhoseAnswerHadNotComeWhenTheGameEndedComeByLetterOnce()
    {
        using var desk = StartOn(Friday);
        var rush = desk.Game.JoinRush();
        for (var stage = 0; stage < 3; stage++) rush.EndStage(win: true);
        // The server has all three wins before its answers become slow.
        desk.Sync();
        desk.Line.State = ELine.Slow;
        desk.Game.MoveClock(days: 20);
        desk.WaitForFiles();
        Assert.Empty(desk.Get<IMailService>().GetUnclaimedLetters());
        desk.Close();

        desk.Line.State = ELine.Sound;
        // The second start has to find the same single letter of three prizes, which shows that
        // the late answer has not made another.
        for (var start = 0; start < 2; start++)
            Assert.Equal(3, Assert.Single(desk.Start().Get<IMailService>().GetUnclaimedLetters()).GetRewards()!.Count);
    }

    // Its session has ended by then, and its network may take a while.
    [Theory]
    [InlineData(0)]
    [InlineData(8)]
    public void WhoeverWakesItAfterTwoDaysOfSleepGoesOnFromTheOther(float secondsWithoutNetwork)
    {
        using var desk = StartOn(Friday);
        desk.Coins.AddAmount(1000);
        desk.Sync();
        using var laptop = desk.Sibling();
        desk.Game.World.Application.SetFocused(false);
        desk.Game.World.Run(240);

        _clock.Now += TimeSpan.FromDays(2);
        // The laptop ends 600 coins below the desk, so the wait for equal amounts ends when the
        // desk has taken over this spending.
        laptop.Start().Coins.SubtractAmount(600);
        laptop.Sync();
        desk.Game.World.MakeCurrent();
        // With 0 seconds the line is sound at once and Run has no time to pass; with 8 the game
        // wakes and runs for that long before the server can be reached.
        desk.Line.State = secondsWithoutNetwork > 0 ? ELine.Gone : ELine.Sound;
        desk.Game.World.Application.SetFocused(true);
        desk.Game.World.Run(secondsWithoutNetwork);
        desk.Line.State = ELine.Sound;
        desk.Until(() => desk.Coins.GetAmount() == laptop.Coins.GetAmount(), stepSeconds: 0.05f);
    }

    [Fact]
    public void WhoeverSetsOutBeforeTheNewsHasComeHearsItOnArrival()
    {
        using var desk = StartOn(Friday);
        using var laptop = desk.GoToAnother();
        laptop.Sync();
        desk.Game.World.MakeCurrent();
        // The line is cut before the focus returns, so nothing of the laptop's spending gets
        // through until the battle loader has been called.
        desk.Line.State = ELine.Gone;
        ((SteppedTimeProvider)desk.Get<TimeProvider>()).Skip(TimeSpan.FromMinutes(4));
        desk.Game.World.Application.SetFocused(true);
        desk.Game.World.Run(1.9f);

        desk.Get<IGameFlowService>().GoToBattleSceneLoader();
        desk.Line.State = ELine.Sound;
        desk.Game.World.Run(10);
        Assert.Equal(laptop.Coins.GetAmount(), desk.Coins.GetAmount());
        desk.Game.ThrowOnErrors();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AStageOfTheRushThatWasLeftOpenIsWonAndPaidOnce(bool wasWonOnTheOther)
    {
        using var desk = StartOn(Friday);
        desk.Game.InRush();
        using var laptop = desk.GoToAnother();
        var rush = laptop.Game.JoinRush();
        if (wasWonOnTheOther)
        {
            rush.EndStage(win: true);
            laptop.Game.Player.PressWhenReady("BattleRush");
            laptop.Game.Player.PressWhenReady("stage1/prize");
            laptop.Game.World.Run(1);
        }
        desk.ComeBackFrom(laptop);

        desk.Get<ILevelBehaviour>().GotoWinStateImmediate();
        using (var player = new AutoPlayer(desk.Game)) player.GoHome();
        // The desk wins the stage in both cases. If the laptop has won it and taken the prize,
        // that prize must stay Claimed; otherwise the desk's win unlocks it and it still waits to
        // be taken.
        Assert.Equal(wasWonOnTheOther ? BattleRushItemStatus.Claimed : BattleRushItemStatus.Unlocked,
            desk.Get<IBattleRushService>().GetRewardStatus(0));
        // A second win of the same stage must not move the selection on: it stands at 1 whether
        // one machine has won or both.
        Assert.Equal(1, desk.Get<IBattleRushService>().GetSelectionIndex());
        desk.Game.ThrowOnErrors();
    }

    public async ValueTask DisposeAsync()
    {
        // The server works on the folder, so it is stopped before the folder goes.
        await _server.DisposeAsync();
        _folder.Dispose();
    }

    Machine StartOn(DateTimeOffset day)
    {
        _clock.Now = day;
        var machine = new Machine(_server).Start(chaptersWon: 12);
        machine.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(24);
        return machine;
    }

    /// <param name="path">The buttons to the first prize.</param>
    static void AssertLetters(Machine desk, string name, int prizes, params string[] path)
    {
        // The desk's progress must be on the server before the laptop loads it. From then on the
        // laptop is the one that stands open: the desk takes the first prize, and the laptop is
        // not told.
        desk.Sync();
        using var laptop = desk.Sibling().Start();
        desk.Game.World.MakeCurrent();
        foreach (var button in path) desk.Game.Player.PressWhenReady(button);
        desk.Game.World.Run(1);

        // The one that stood open is the first to see the end.
        foreach (var machine in new[] { laptop, desk })
        {
            machine.Game.World.MakeCurrent();
            machine.Game.MoveClock(days: 20);
            machine.Sync();
            // The laptop's letter is checked after its own end of the event and again after the
            // desk's, since the second sync could bring another letter or change the count.
            AssertLetter(laptop);
        }
        foreach (var machine in new[] { desk, laptop }) AssertLetter(machine.Start());

        void AssertLetter(Machine machine)
        {
            // Single fails on a missing letter as well as on a second one.
            var letter = Assert.Single(machine.Get<IMailService>().GetLetters(), letter => letter.GetGUID().StartsWith(name));
            Assert.Equal(prizes, letter.GetRewards()!.Count);
            machine.Game.ThrowOnErrors();
        }
    }
}
