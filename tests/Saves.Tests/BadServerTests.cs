/*
 * Puts a game client on a line to the server that fails in various ways and checks that finds and
 * spendings still end up right on both sides. A test sets Line.State, plays on, sets the line back
 * to Sound where it needs to catch up, and compares the device with the server. The tests share
 * one server, while a Device is made for each and disposed after it. Calling Start on it again
 * stands for restarting the game, and the line's counts go on over such restarts.
 */
using Brimvale.Common.Time;

namespace Brimvale.Saves.Tests;

public sealed class BadServerTests(ServerFixture server) : IClassFixture<ServerFixture>, IDisposable
{
    const string SignIn = "POST /v2/account/authenticate/device";
    const string Write = "PUT /v2/storage";

    readonly Device _device = new(server.Host);

    /// <summary>
    /// Pairs each trouble with a new player and with one who has played; the first value of ELine
    /// is left out.
    /// </summary>
    public static TheoryData<ELine, bool> Troubles { get; } = new(
        from trouble in Enum.GetValues<ELine>().Skip(1)
        from hasPlayed in new[] { false, true }
        select (trouble, hasPlayed));

    public void Dispose() => _device.Dispose();

    [Theory, MemberData(nameof(Troubles))]
    public void TheGamePlaysOnAndCatchesUp(ELine trouble, bool hasPlayed)
    {
        if (hasPlayed)
        {
            _device.Start().Find("axe");
            _device.Sync();
        }
        _device.Line.State = trouble;
        _device.Start();
        Assert.InRange(_device.World.Clock.RealTime, 0, 3.5);
        _device.Find("cup");
        _device.Until(() => _device.World.Clock.RealTime > 60, stepSeconds: 1);

        _device.Line.State = ELine.Sound;
        _device.Sync();
        _device.Until(() => _device.Get<IDateTimeService>().ServerTimeAvailable, stepSeconds: 1);
        Assert.Empty(_device.Log.Errors);
        Assert.Equal(hasPlayed ? "axe cup" : "cup", _device.FindsOnServer());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void AWriteWhoseAnswerWasLostDoesNotBringSpentThingsBack(bool restarts)
    {
        _device.Start().Find("axe");
        _device.Sync();
        _device.Line.State = ELine.LosesAnswers;
        _device.Find("cup");
        // Spending must wait until the device has taken the write for failed. By then the server
        // may hold the cup, and the later sync must not bring it back.
        _device.Until(() => _device.Log.Warnings.Exists(line => line.Contains("Failed to write. TreasureData")), stepSeconds: 1);
        _device.Treasure.Spend("cup");

        _device.Line.State = ELine.Sound;
        if (restarts) _device.Start();
        _device.Sync();
        Assert.Equal(("axe", "axe"), (_device.Treasure.Finds, _device.FindsOnServer()));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void ACopyThatArrivesAfterALaterWriteIsNotUsed(bool readsAll)
    {
        _device.Start().Find("axe");
        _device.Sync();
        // Gets past the fifteen seconds between two writes of a document, so that the spending can
        // go up at once.
        _device.World.Step(15);
        _device.Line.State = ELine.LateReads;
        _device.Treasure.Spend("axe");
        _device.World.Step(0);
        var reading = readsAll ? _device.Handler.LoadAllData(forceLoad: true) : _device.Treasure.CatchUp();
        // The write is finished while the read is still under way, so the copy that arrives
        // afterwards is out of date and may still have the axe.
        _device.Until(() => _device.Handler.IsSavedToCloud);

        _device.Line.State = ELine.Sound;
        _device.Await(reading);
        _device.Sync();
        Assert.Equal(("", ""), (_device.Treasure.Finds, _device.FindsOnServer()));
    }

    [Theory, InlineData(ELine.Gone), InlineData(ELine.RefusesTokens)]
    public void SigningInBacksOff(ELine trouble)
    {
        _device.Line.State = trouble;
        _device.Start();
        _device.Until(() => !_device.Session.IsUserAuthenticated);
        _device.World.Step(3.9f);
        Assert.Equal(1, _device.Line.Count(SignIn));

        // After 4, 12, 28 and 60 seconds.
        _device.Until(() => _device.World.Clock.RealTime > 100, stepSeconds: 0.25f);
        // Five is the first attempt and four retries. The pauses of 4, 8, 16 and 32 seconds
        // double, and a further one of 64 would end at 124, after this wait.
        Assert.InRange(_device.Line.Count(SignIn), 1, 5);
        _device.Until(() => _device.Line.Count(SignIn) > 1);
    }

    [Fact]
    public void ADocumentGoesUpAtMostEveryFifteenSecondsEvenWhilePaused()
    {
        _device.Start().Find("axe");
        _device.Until(() => _device.Get<IDateTimeService>().ServerTimeAvailable && _device.Handler.IsSavedToCloud);
        _device.World.Clock.TimeScale = 0;
        var writes = _device.Line.Count(Write);
        _device.Find("bow");
        _device.World.Step(14.5f);
        // The bow has waited 14.5 seconds and the cup none, yet the next half second sends both in
        // one write.
        _device.Find("cup");
        Assert.Equal(writes, _device.Line.Count(Write));

        _device.World.Step(0.5f);
        _device.Until(() => _device.Handler.IsSavedToCloud);
        Assert.Equal((writes + 1, "axe bow cup"), (_device.Line.Count(Write), _device.FindsOnServer()));
    }

    [Fact]
    public void TheTokenIsUsedAgainUntilItExpiresAndReachesNoLog()
    {
        _device.Start().Start().Find("axe");
        _device.Sync();
        Assert.Equal(1, _device.Line.Count(SignIn));
        var (token, deviceId) = (_device.Session.Client!.Session!.Token, _device.Session.DeviceId);
        Assert.DoesNotContain(_device.Log.Messages, line => line.Contains(token) || line.Contains(deviceId));

        // Two days outlast the token, so this start must sign in again, while the second start
        // above did not.
        _device.StartsAt += TimeSpan.FromDays(2);
        _device.Start();
        Assert.Equal(2, _device.Line.Count(SignIn));
    }
}
