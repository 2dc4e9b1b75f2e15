/*
 * Runs the game against a server that reads its live documents from a temporary folder, and checks
 * what the player's device keeps when a document changes, breaks or is no longer served. The
 * constructor copies the documents into that folder; Play then writes one version, starts a
 * server, plays and stops it. The served runs share one device folder, so they build on each other
 * and their order matters. Starting LiveGame on that folder without Play shows what is left with
 * no server.
 */
using System.Collections.Concurrent;
using Brimvale.Common.Jokers;
using Brimvale.Engine;
using Brimvale.GameServer;
using Zarnok.Backend.Server;

namespace Brimvale.Shop.Tests;

/// <summary>The game with its real server, which hands out a copy of the designers' documents.</summary>
public sealed class ServedOffersTests : IDisposable
{
    const string FileName = "live/live-features.json";

    readonly TemporaryFolder _folder = new();
    readonly ConcurrentQueue<string> _serverLog = new();
    /// <summary>
    /// Read from the content folder, not from the copy, which Play overwrites on each run.
    /// </summary>
    readonly string _shipped = File.ReadAllText(ContentFolder.Locate().PathOf(FileName));

    public ServedOffersTests()
    {
        var content = ContentFolder.Locate();
        foreach (var file in content.Files("live", "live-*.json").Concat(content.Files("data/guild", "*.json"))) Copy(file);

        void Copy(string file)
        {
            // Cutting the prefix turns content/live/a.json into live/a.json, the place where the
            // server looks and Play writes.
            var copy = Path.Combine(_folder.Path, content.NameOf(file)["content/".Length..]);
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    string Device => Path.Combine(_folder.Path, "device");

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void AChangedQuantityArrivesWithTheNextStartAndOutlastsABrokenFileAndALostServer()
    {
        Play(_shipped, game => Assert.Equal(65, BuyRareJokers(game)));
        Play(_shipped.Replace("\"quantity\": 65", "\"quantity\": 70"), game => Assert.Equal(70, BuyRareJokers(game)));
        Assert.Empty(_serverLog);

        // The missing number makes the document unreadable, so the device goes on with the 70 of
        // the run before, and the server logs one line that names the file and the place.
        Play(_shipped.Replace("\"quantity\": 65", "\"quantity\": }"), game => Assert.Equal(70, BuyRareJokers(game)));
        Assert.Matches(@"live-features\.json:\d\d:", Assert.Single(_serverLog));

        using var alone = LiveGame.Start(folder: Device);
        Assert.Equal(70, BuyRareJokers(alone));
        // The device has bought four times, once at 65 and three times at 70, which makes 275 and
        // shows that purchases outlast each restart.
        Assert.Equal(65 + 3 * 70, alone.Get<IJokersService>().GetAmount(JokerType.Rare));
        alone.ThrowOnErrors();
    }

    [Fact]
    public void AMonthlyOfferNeedsTheServersDatesAndEndsWithThem()
    {
        // The window of the first and second of the month, on goods that every player can use.
        var document = _shipped.Replace("\"fromDayOfMonth\": 11", "\"fromDayOfMonth\": 1");
        // A device that has never met the server doesn't show the offer, though the document is
        // the same.
        using (var neverServed = LiveGame.Start(document)) Assert.Empty(neverServed.Offers().GetLimitedTimeOffers());

        Play(document, game => Assert.Contains("fools-fair", game.Offers().GetLimitedTimeOffers().Names()));

        using var alone = LiveGame.Start(folder: Device);
        Assert.Contains("fools-fair", alone.Offers().GetLimitedTimeOffers().Names());
        // Noon on the second plus twelve hours is the third, just past the window.
        alone.Skip(hours: 12);
        Assert.Empty(alone.Offers().GetLimitedTimeOffers());
    }

    /// <summary>
    /// Returns the jokers gained by this purchase alone, as the device may hold some from earlier
    /// runs.
    /// </summary>
    static long BuyRareJokers(TestGame game)
    {
        var (offer, jokers) = (game.Endless("fools-rare"), game.Get<IJokersService>());
        var before = jokers.GetAmount(JokerType.Rare);
        Assert.True(offer.IsValid());
        Assert.True(game.Buy(offer).HasSucceeded);
        return jokers.GetAmount(JokerType.Rare) - before;
    }

    // Each run has a server of its own, as the game does.
    void Play(string document, Action<TestGame> play)
    {
        _folder.Write(FileName, document);
        var server = GameServerHost.Start(new GameServerSettings(Path.Combine(_folder.Path, "server"), "key")
        {
            LiveFolder = Path.Combine(_folder.Path, "live"),
            Time = new MondayNoon(),
            Log = _serverLog.Enqueue,
        });
        try
        {
            var line = new PatientLine();
            using var game = LiveGame.Start(
                folder: Device, bind: services => line.Bind(services, BackendServerSettings.For(server.Address, "key")));
            play(game);
            game.ThrowOnErrors();
        }
        finally
        {
            // Blocking here is done on a pool thread's task, so the asynchronous shutdown can't
            // wait for the thread that is blocked. The game is already disposed by then, as its
            // scope is the try block.
            Task.Run(() => server.DisposeAsync().AsTask()).Wait();
        }
    }

    /// <summary>
    /// Holds the server at the moment at which the game's own clocks begin.
    /// </summary>
    sealed class MondayNoon : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => new(2026, 3, 2, 12, 0, 0, TimeSpan.Zero);
    }
}
