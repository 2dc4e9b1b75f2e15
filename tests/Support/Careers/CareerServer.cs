using System.Collections.Concurrent;
using BackendHttp;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.GameServer;
using Zarnok.Backend.Server;

namespace Brimvale.Testing;

/// <summary>The game server that a career's games are played on, through all their restarts.</summary>
sealed class CareerServer : IDisposable
{
    const int FramesBetweenWaits = 60;

    readonly TemporaryFolder _store = new();
    readonly ConcurrentQueue<string> _failures = new();
    readonly GameServerHost _host;

    /// <param name="zone">Where the player lives. The server counts in UTC.</param>
    /// <param name="kept">The store of an earlier server, to go on with.</param>
    public CareerServer(DateTimeOffset start, TimeZoneInfo zone, string? kept = null)
    {
        if (kept != null) _store.CopyFrom(kept);
        Clock = new CareerClock(start, zone);
        _host = GameServerHost.Start(new(_store.Path, "key")
        {
            Time = Clock,
            LiveFolder = ContentFolder.Locate().PathOf("live"),
            AllowsDebugCalls = true,
            Log = _failures.Enqueue,
        });
    }

    public TemporaryFolder Files => _store;
    public CareerClock Clock { get; }
    public PatientLine Line { get; } = new();

    /// <summary>For a game's <c>bind</c>.</summary>
    public void Bind(Container services)
    {
        services.Rebind<TimeProvider>().FromInstance(Clock);
        services.BindInstance(Line.On(BackendServerSettings.For(_host.Address, _host.ServerKey)));
    }

    /// <summary>For a career before the league's first season: its calendar then begins here, in the files that are kept too.</summary>
    public void BeginSeasonsOn(DateTimeOffset day, int lengthInDays)
    {
        using var tester = new BackendHttpClient(_host.Address, _host.ServerKey, Line.NewAdapter(_host.Address));
        GuildTown.Ask(() => tester.AuthenticateDeviceAsync(new() { Account = new() { Id = "the-league's-calendar" } }));
        GuildTown.Ask(() => tester.PantheonDebugSetConfigAsync(
            new() { FirstSeasonStartUnix = day.ToUnixTimeSeconds(), SeasonLengthDays = lengthInDays }));
    }

    /// <summary>Makes a game wait for the answers.</summary>
    public void Hold(World world) => world.FrameEnded.Add(() =>
    {
        if (world.Clock.Frame % FramesBetweenWaits == 0) Line.Wait();
        else Line.WaitForOpenCalls();
    });

    public void ThrowOnFailures()
    {
        if (_failures.TryDequeue(out var failure)) throw new InvalidOperationException($"The server logged an error:\n{failure}");
    }

    public void Dispose()
    {
        Task.Run(async () => await _host.DisposeAsync()).GetAwaiter().GetResult();
        _store.Dispose();
    }
}
