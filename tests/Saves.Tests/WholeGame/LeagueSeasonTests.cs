/*
 * Follows league seasons from the first match to the paid prize, on one device or two, with a
 * server whose clock the test moves. Ranked gives a player whom the ranking already shows, and
 * Twin adds a second device and moves the clock on to the next season. A season lasts two weeks
 * here: from the start date, 14 days lead to season 2 and 28 days to season 3. When it ends,
 * OpenLeague or OpenSummary brings the player to the panel whose claim button pays the prize.
 * Season makes the machine's world current before each use, because tests switch between games on
 * one thread.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.GameFlow;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Tutorial;
using Brimvale.Core.Constants;
using Brimvale.GameServer;
using Brimvale.UI.MainMenu;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>Whole games against the real server, whose clock the test sets.</summary>
public sealed class LeagueSeasonTests : IAsyncDisposable
{
    static readonly DateTimeOffset InTheFirstSeason = new(2026, 12, 26, 12, 0, 0, TimeSpan.Zero);

    readonly TemporaryFolder _folder = new();
    readonly ServerClock _clock = new() { Now = InTheFirstSeason };
    readonly GameServerHost _server;

    public LeagueSeasonTests() => _server = GameServerHost.Start(new(_folder.Path, "key") { Time = _clock });

    [Fact]
    public void TwoPlayersShareARankingAndEachIsPaidOnceForTheSeason()
    {
        using var ann = Ranked(glory: 2500);
        using var bob = Ranked(glory: 2600);
        // Ann's list dates from before Bob entered. She sends her score again and waits until the
        // list holds both, highest first.
        Season(ann).SetScore(2500);
        ann.Until(() => RanksSeenBy(ann) == "2600 2500", stepSeconds: 0.05f);

        _clock.Now = InTheFirstSeason.AddDays(14);
        OpenLeague(ann.Start());
        ann.Until(() => ann.Get<IPanelService>().IsOpen<IUIPantheonSeasonEndedPanel>(), stepSeconds: 0.05f);
        // Second place behind Bob's 2600, and the new season starts her at 1950 instead of 2500.
        Assert.Equal((2, 1950), (Season(ann).PreviousSeasonSummary!.LeaguePosition, Season(ann).Score));

        // Closed without a click, the game tells again, and pays nothing yet.
        var before = ann.Get<IDiamondsService>().GetAmount();
        OpenLeague(ann.Start());
        ann.Until(() => ann.Get<IPanelService>().IsOpen<IUIPantheonSeasonEndedPanel>(), stepSeconds: 0.05f);
        Assert.Equal(before, ann.Get<IDiamondsService>().GetAmount());
        ann.Game.Player.PressWhenReady("claim");
        ann.Until(() => !Season(ann).ShouldShowSeasonChangedPopup, stepSeconds: 0.05f);
        Assert.Equal(before + 70, ann.Get<IDiamondsService>().GetAmount());
        // The payment must be on disk before the restart, or the next start could find the prize
        // still owed.
        ann.WaitForFiles();

        _clock.Now = InTheFirstSeason.AddDays(28);
        OpenLeague(ann.Start());
        Assert.Equal(3, Season(ann).SeasonId);
        // Gives a wrongly opened panel time to appear. Ann played no match in season 2, so nothing
        // is owed for it and the balance keeps only the 70 from before.
        ann.Game.World.Run(3);
        Assert.Equal((false, before + 70), (Season(ann).ShouldShowSeasonChangedPopup, ann.Get<IDiamondsService>().GetAmount()));
        ann.Game.ThrowOnErrors();
    }

    // The server's date is wrong as well, as that of the one inside the game is.
    [Theory]
    [InlineData(14)]
    [InlineData(400)]
    public void AMatchWithAWrongDateTakesNothingFromTheRunningSeason(int days)
    {
        using var ann = Ranked(glory: 2500);
        using var bob = Ranked(glory: 2900);
        _clock.Now = InTheFirstSeason.AddDays(days);
        // The loss happens in a later season, 14 or 400 days on, so it must not lower the 2500 of
        // season 1 once the date is right again.
        Play(ann.Start(), isWin: false);
        _clock.Now = InTheFirstSeason;
        ann.Start();
        ann.Until(() => Season(ann).SeasonServerData != null, stepSeconds: 0.05f);
        Assert.Equal((1, 2500), (Season(ann).SeasonId, Season(ann).Score));

        Play(ann, isWin: true);
        _clock.Now = InTheFirstSeason.AddDays(14);
        OpenSummary(ann.Start());
        // Bob's 2900 keeps Ann second, and season 1 closes as usual even though her game has
        // already been in a later one.
        Assert.Equal((2, 2, 1950), (Season(ann).SeasonId, Season(ann).PreviousSeasonSummary!.LeaguePosition, Season(ann).Score));
        Assert.All([ann, bob], machine => machine.Game.ThrowOnErrors());

        static void Play(Machine machine, bool isWin)
        {
            // The result is reported only when the game knows which season the server is in.
            machine.Until(() => Season(machine).SeasonServerData != null, stepSeconds: 0.05f);
            Season(machine).ProcessMatchResult(victoryWaves: 0, losingWave: 4, isWin);
            machine.Game.World.Run(1);
            machine.Sync();
        }
    }

    [Fact]
    public void ASeasonThatWasPaidOnOneDeviceIsNotPaidOnTheNext()
    {
        using var desk = Ranked(glory: 2500);
        using var laptop = Twin(desk);

        // The panel is open here when the other device is paid, and its click finds that nothing is owed any more.
        var before = laptop.Get<IDiamondsService>().GetAmount();
        OpenSummary(laptop);
        // Stands for the desk's own claim. Its sync tells the server, but the laptop does not know
        // yet and still shows the panel as owed.
        Season(desk).MarkSeasonChangedPopupShown();
        desk.Sync();
        Assert.True(Season(laptop).ShouldShowSeasonChangedPopup);
        laptop.Game.Player.PressWhenReady("claim");
        laptop.Until(() => !Season(laptop).ShouldShowSeasonChangedPopup, stepSeconds: 0.05f);
        laptop.Game.World.Run(1);
        // The click closes the panel without paying, as the season has been settled on the desk.
        Assert.Equal(before, laptop.Get<IDiamondsService>().GetAmount());
        laptop.Start();
        Assert.Equal((1950, false), (Season(laptop).Score, Season(laptop).ShouldShowSeasonChangedPopup));
    }

    [Fact]
    public void TwoDevicesThatClaimInTheSameMomentArePaidOnce()
    {
        using var desk = Ranked(glory: 2500);
        using var laptop = Twin(desk);
        Machine[] machines = [laptop, desk];
        // Both panels are open before either button is pressed, so each game believes that the
        // prize is still owed.
        foreach (var machine in machines) OpenSummary(machine);

        foreach (var machine in machines) machine.Game.Player.PressWhenReady("claim");

        // In no more than real time, or the games would lose patience with the server.
        const float step = 0.001f;
        laptop.Until(() =>
        {
            // Until steps only the laptop, so the condition moves the desk along by the same
            // amount. Otherwise the desk's claim would stand still and the wait would not end.
            desk.Game.World.Step(step);
            return !machines.Any(machine => Season(machine).ShouldShowSeasonChangedPopup);
        }, step);
        // Any diamonds count as a payment, which works because neither device has any before the
        // claim. Which of the two wins is left open.
        Assert.Single(machines, machine => machine.Get<IDiamondsService>().GetAmount() > 0);
    }

    [Fact]
    public void AMatchBelongsToTheDeviceThatPlaysIt()
    {
        using var desk = Ranked(glory: 2500);
        var matches = Season(desk).MatchHistoryCount;
        // Marks a match as under way at wave 3 and sends it, so that the laptop starts from a save
        // with an open battle.
        Season(desk).MarkBattleStarted();
        Season(desk).UpdateBattleWave(3);
        desk.Get<IPantheonAnalyticsService>().StartGame();
        desk.Sync();

        using var laptop = desk.Sibling().Start();
        // The laptop must not take the desk's open match for an abandoned one: no glory is lost
        // and no match is added to the history.
        Assert.Equal((2500, matches, false),
            (Season(laptop).Score, Season(laptop).MatchHistoryCount, Season(laptop).HasResolvedAbandonedBattle));
        laptop.Sync();

        // The laptop has synced since the match began, and the desk's result must still count,
        // once, on both devices.
        Season(desk).ProcessMatchResult(victoryWaves: 1, losingWave: 0, isWin: true);
        desk.Sync();
        Assert.Equal((true, matches + 1), (Season(desk).Score > 2500, Season(desk).MatchHistoryCount));
        laptop.Start();
        Assert.Equal((Season(desk).Score, matches + 1), (Season(laptop).Score, Season(laptop).MatchHistoryCount));
    }

    [Fact]
    public void AMatchThatWasLeftOpenGoesOnAndKeepsWhatWasDoneOnTheOther()
    {
        using var desk = Ranked(glory: 2500);
        desk.Get<IGameFlowService>().GoToPantheonBattleSceneLoader();
        // Waits for the scene and for the battle to be marked as begun, so the desk is left in the
        // middle of a match.
        desk.Until(() => desk.Game.Scene == ScenesNames.PANTHEON && Season(desk).IsBattleInProgress(), stepSeconds: 0.05f);
        using var laptop = desk.GoToAnother();
        desk.ComeBackFrom(laptop);
        // Read after the return, so the amount includes what was done on the laptop. The match
        // result and the restart below must keep it.
        var coins = desk.Coins.GetAmount();
        Assert.Equal((true, 2500), (Season(desk).IsBattleInProgress(), Season(desk).Score));

        Season(desk).ProcessMatchResult(victoryWaves: 1, losingWave: 0, isWin: true);
        var glory = Season(desk).Score;
        desk.Sync();
        desk.Game.ThrowOnErrors();
        // The restart comes first in the tuple, so both coins and glory are read from the save and
        // not from the running game.
        Assert.Equal((coins, glory), (desk.Start().Coins.GetAmount(), Season(desk).Score));
    }

    [Fact]
    public void AResultThatTheServerMissedReachesItWithinAMinute()
    {
        using var ann = Ranked(glory: 2500);
        ann.Line.State = ELine.Gone;
        Season(ann).ProcessMatchResult(victoryWaves: 1, losingWave: 0, isWin: true);
        // Lets the first tries to send fail while the line is down, so the result has to arrive
        // through a later one.
        ann.Game.World.Run(5);
        ann.Line.State = ELine.Sound;

        var back = ann.Game.World.Clock.RealTime;
        // Ann is alone on this server, so the list is just her new score.
        ann.Until(() => RanksSeenBy(ann) == $"{Season(ann).Score}", stepSeconds: 0.05f);
        Assert.InRange(ann.Game.World.Clock.RealTime - back, 0, 60);
    }

    public async ValueTask DisposeAsync()
    {
        await _server.DisposeAsync();
        _folder.Dispose();
    }

    // With two games on one thread, a call must resume in its own.
    static IPantheonSeasonService Season(Machine machine)
    {
        machine.Game.World.MakeCurrent();
        return machine.Get<IPantheonSeasonService>();
    }

    /// <summary>
    /// Needs a game at the main menu. It waits for the season's data, then switches the league on
    /// and lifts the tutorial's lock from its tab, as the press would otherwise wait for a button
    /// that stays closed.
    /// </summary>
    static void OpenLeague(Machine machine)
    {
        machine.Until(() => Season(machine).SeasonServerData != null, stepSeconds: 0.05f);
        machine.Get<GameConfig>().PantheonConfig.IsEnabled = true;
        machine.Game.Player.Find<UITabBarButton>("leagueTab").SetLockForTutorialActive(false);
        machine.Game.Player.PressWhenReady("leagueTab");
    }

    static void OpenSummary(Machine machine)
    {
        OpenLeague(machine);
        machine.Until(() => machine.Get<IPanelService>().IsOpen<IUIPantheonSeasonEndedPanel>(), stepSeconds: 0.05f);
    }

    /// <summary>
    /// Gives the points in the order of the server's list, such as "2600 2500", or an empty text
    /// while there is no data, so that callers can poll it from the start.
    /// </summary>
    static string RanksSeenBy(Machine machine)
    {
        var board = Season(machine).SeasonServerData?.SeasonLeagueLeaderboardData;
        return string.Join(' ', board?.TopLeaderboardItems.Select(row => row.RankedUserInfo.GetPoints()) ?? []);
    }

    /// <summary>The player's other device. Both have heard of the season's end, and neither has sent its saves since.</summary>
    Machine Twin(Machine desk)
    {
        // The desk sends its save first, so the laptop starts with the same 2500. Both start again
        // after the clock has moved, and 1950 shows that each has gone over to the new season by
        // itself.
        desk.Sync();
        var laptop = desk.Sibling().Start();
        Assert.Equal(2500, Season(laptop).Score);
        _clock.Now = InTheFirstSeason.AddDays(14);
        foreach (var machine in new[] { laptop.Start(), desk.Start() })
        {
            machine.Until(() => Season(machine).SeasonServerData != null, stepSeconds: 0.05f);
            Assert.Equal(1950, Season(machine).Score);
        }
        return laptop;
    }

    /// <summary>A player who knows the league, has that glory after a match in it, and whom the server has heard of.</summary>
    Machine Ranked(long glory)
    {
        var machine = new Machine(_server).Start(chaptersWon: 5);
        var tutorial = machine.Get<ITutorialService>();
        tutorial.SetPantheonIntroCompleted(true);
        tutorial.SetPantheonGameplayCompleted(true);
        tutorial.SetPantheonArmoryCompleted(true);
        // The match puts the player into the season, and SetScore then replaces whatever glory it
        // gave. The wait ends when the server's list shows that glory, and the files are written
        // before a test may restart the game.
        Season(machine).ProcessMatchResult(victoryWaves: 1, losingWave: 0, isWin: true);
        Season(machine).SetScore(glory);
        machine.Until(() => RanksSeenBy(machine).Contains($"{glory}"), stepSeconds: 0.05f);
        machine.WaitForFiles();
        return machine;
    }
}
