/*
 * Checks the play log on the disk: that it obeys the player's consent, keeps secrets out, rolls
 * over when full, expires with age and survives damage. Most tests start a game on a shared
 * temporary folder, track events, and start another game there to see what was kept. Logged
 * flushes before it reads, so the tests about damaged files or unprompted writing read the disk
 * directly instead.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Notifications;
using Brimvale.Common.Time;
using Brimvale.Desktop.Outside;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Platform;
using Brimvale.Engine.Storage;
using Zarnok;
using Zarnok.Dialwise.Core;
using Zarnok.Ombra;

namespace Brimvale.Outside.Tests.Analytics;

public sealed class PlayLogTests : IDisposable
{
    readonly TemporaryFolder _folder = new();

    string LogPath => Path.Combine(_folder.Path, "publisher", PlayLogReading.FileName);
    /// <summary>
    /// A full log is moved here. Logged does not read this file, so tests that need both open the
    /// paths themselves.
    /// </summary>
    string OlderPath => Path.Combine(_folder.Path, "publisher", "play-log.1.jsonl");

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void PrivacyStopsTheLogErasesItAndIsRememberedAfterARestart()
    {
        using (var game = new TestGame(dataFolder: _folder.Path).AtHome(chaptersWon: 3))
        {
            Assert.Contains("zka_user_id", game.Get<OmbraSdk>().LogSdkStateSnapshot());
            foreach (var button in new[] { "menu", "settings", "privacy", "playLog" }) game.Player.PressWhenReady(button);
            Assert.Contains(game.Player.VisibleTexts, text => text.Contains("kB"));
            // The log was switched off by the last button, so this event must leave no trace.
            Track(game, "while_off");
            Assert.Empty(game.Logged("while_off"));
            Assert.DoesNotContain("zka_user_id", game.Get<OmbraSdk>().LogSdkStateSnapshot());
            // Switching off also clears what analytics had stored outside the log.
            Assert.False(game.Get<IStoredSettings>().HasKey("first_ad_sessions_key"));

            game.Player.PressWhenReady("erase");
            Assert.Contains("The play log is empty.", game.Player.VisibleTexts);
        }

        using var again = new TestGame(dataFolder: _folder.Path).Loaded();
        again.Get<Pemberkit>().LogException(new InvalidOperationException());
        // Six seconds are more than the five between two writes, so a wrongly kept line would have
        // reached the file by now.
        again.World.Run(6);
        Assert.Empty(again.Logged());
        Assert.False(File.Exists(LogPath));

        again.Get<LocalConsent>().KeepsPlayLog = true;
        Track(again, "on_again");
        // Switching the log on is itself the first thing recorded, ahead of the tracked event.
        Assert.Equal(["consent_change", "on_again"], again.Logged().Each("name"));
    }

    [Fact]
    public void SomebodyElsesServerHearsHowThePlayerPlaysOnlyOnceTheyAgree()
    {
        using (var game = StartOn("vale.invalid").AtHome(chaptersWon: 3))
        {
            Assert.Empty(Told(game));
            foreach (var button in new[] { "menu", "settings", "privacy" }) game.Player.PressWhenReady(button);
            game.World.Run(1);
            Assert.Contains(game.Player.VisibleTexts, text => text.Contains("The server at vale.invalid"));

            game.Player.PressWhenReady("playLog");
            // Keeping a play log and telling the server are separate choices: the first alone must
            // not release any parameters.
            Assert.Empty(Told(game));
            game.Player.PressWhenReady("tellServer");
            Assert.Contains("total_playtime_last_day", Told(game));
        }

        using var again = StartOn("vale.invalid").Loaded();
        // The choice was made in the first run and is read back from the folder.
        Assert.NotEmpty(Told(again));
        // Consent is tied to the server it was given for, so another host in the same folder
        // starts with none.
        using var elsewhere = StartOn("dale.invalid").Loaded();
        Assert.Empty(Told(elsewhere));

        static IEnumerable<string> Told(TestGame game) => game.Get<PemberkitVariables>().GetPMKParams().Keys;

        TestGame StartOn(string server)
        {
            // The device is offline, so no test reaches out to the made-up host.
            var hosts = new PublisherHosts(new Uri($"https://{server}"), new Device { IsOnline = false }) { IsSomebodyElses = true };
            return new TestGame(dataFolder: _folder.Path, bind: services => services.Rebind<PublisherHosts>().FromMethod(_ => hosts));
        }
    }

    [Fact]
    public void AFailureIsLoggedByKindAndPlaceAndNoSecretGetsIn()
    {
        using var game = Start();
        // The message of a FormatException can quote the text that failed to parse, so the made-up
        // address stands for private input that must not be logged. Kind and stack are enough to
        // find the place.
        game.Get<Pemberkit>().LogException(Record.Exception(() => int.Parse("hunter2@example.org"))!);

        var line = Assert.Single(game.Logged("exception"));
        Assert.Equal("System.FormatException", line.At("values.kind"));
        Assert.Contains(nameof(PlayLogTests), line.At("values.stack"));
        Assert.DoesNotContain("hunter2", game.PlayLogText());
        var token = game.Get<INotificationsPushService>().Token;
        // The push token must be missing from the ordinary messages too, not just from the play
        // log.
        Assert.DoesNotContain(token, game.PlayLogText() + string.Concat(game.Log.Messages));
    }

    /// <summary>
    /// Each case crosses one limit: 5100 lines pass the 5000 allowed, and 250 lines of 10,000
    /// letters make 2.5 million, above the 2,000,000 bytes.
    /// </summary>
    [Theory]
    [InlineData(5100, 0)]
    [InlineData(250, 10_000)]
    public void AFullFileBecomesTheOlderOneAndNoLineIsLost(int events, int letters)
    {
        using (var first = Start())
        {
            // Half the events stay below either limit: 2550 lines, or 125 with 1.25 million
            // letters. The file therefore fills up in the second run, which must take into account
            // what the first one left.
            for (var i = 0; i < events / 2; i++) Track(first, "filler", new string('x', letters));
        }

        using (var second = Start())
        {
            for (var i = 0; i < events / 2; i++) Track(second, "filler", new string('x', letters));
        }

        Assert.InRange(File.ReadLines(OlderPath).Count(), 100, 5000);
        Assert.InRange(new FileInfo(OlderPath).Length, 1, 2_000_000);
        // The fillers of both files are added up, so a line dropped or doubled at the changeover
        // changes the sum.
        Assert.Equal(events, File.ReadLines(OlderPath).Concat(File.ReadLines(LogPath)).Count(line => line.Contains("\"filler\"")));
    }

    [Theory]
    [InlineData(29, 2)]
    [InlineData(31, 1)]
    public void AFileIsKeptForThirtyDays(int daysLater, int startsInTheLog)
    {
        Start().Dispose();
        using var later = Start(services => ((SteppedTimeProvider)services.Resolve<TimeProvider>()).Skip(TimeSpan.FromDays(daysLater)));

        // After 29 days the earlier start is still there beside the new one, which makes 2. After
        // 31 days just the new one is left.
        Assert.Equal(startsInTheLog, later.Logged("app_open").Count);
    }

    [Fact]
    public void HalfALineFromACrashSpoilsOnlyItself()
    {
        // The torn line has no line break, so the next run has to begin a new line before it
        // writes.
        _folder.Write($"publisher/{PlayLogReading.FileName}", """{"time":"2026-03""");
        Start().Dispose();

        // The file is read line by line because Logged would throw when parsing the torn first
        // line.
        Assert.All(File.ReadLines(LogPath).Skip(1), line => Assert.StartsWith("{\"time\":\"2026-03-02T", line));
        Assert.Contains("app_install", File.ReadLines(LogPath).ElementAt(1));
    }

    [Fact]
    public void ALogThatCannotBeWrittenSaysSoOnceAndDisturbsNothing()
    {
        // A folder under the log's own name makes it impossible to open as a file.
        Directory.CreateDirectory(LogPath);
        using var game = Start();
        for (var i = 0; i < 3; i++)
        {
            Track(game, "lost");
            game.Get<PlayLog>().Flush();
        }

        Assert.Single(game.Log.Warnings, warning => warning.Contains("play log"));
        game.ThrowOnErrors();
    }

    [Fact]
    public void EventsReachTheDiskEveryFiveSecondsWithoutBeingAskedTo()
    {
        using var game = Start();
        Track(game, "by_itself");
        game.World.Run(5.1f);

        // This reads without Flush, since asking for one would defeat the test. The wait is in
        // real time, up to five minutes, and ends as soon as the line is there.
        Assert.True(SpinWait.SpinUntil(() =>
            game.Get<PublisherFiles>().Read(PlayLogReading.FileName)?.Contains("by_itself") == true, 300_000));
    }

    static void Track(TestGame game, string name, string text = "") =>
        game.Get<IAnalyticsService>().TrackCustomEvent(name, eventContextProperties: new() { ["text"] = text });

    TestGame Start(Action<Container>? bind = null) => new TestGame(dataFolder: _folder.Path, bind: bind).SavesLoaded();
}
