using System.Net;
using System.Security.Cryptography;

namespace Brimvale.GameServer;

/// <param name="DataFolder">Where the store is kept.</param>
/// <param name="ServerKey">What a game must present to sign anybody in.</param>
public sealed record GameServerSettings(string DataFolder, string ServerKey)
{
    /// <summary>
    /// A connection string of PostgreSQL, whose database any number of servers share; without one, the store is a file in the folder.
    /// </summary>
    public string? Database { get; init; }

    /// <summary>Where to listen; by default a free port that only this machine reaches.</summary>
    public IPEndPoint Address { get; init; } = new(IPAddress.Loopback, 0);

    /// <summary>A file in PEM with the certificate and those above it, for TLS; without one, calls travel in the clear.</summary>
    public string? Certificate { get; init; }

    /// <summary>The certificate's key, in PEM; by default it stands in the same file.</summary>
    public string? CertificateKey { get => field ?? Certificate; init; }

    /// <summary>The proxies that are believed when they name a caller's address; one on this machine always is.</summary>
    public IReadOnlyList<IPAddress> Proxies { get; init; } = [];

    /// <summary>How often one address may try to sign in; this machine's own is not counted.</summary>
    public int SignInsAMinute { get; init; } = 100;

    /// <summary>How many accounts one address may make; this machine's own is not counted.</summary>
    public int AccountsADay { get; init; } = 50;

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>
    /// How far the calendar and its events run ahead of <see cref="Time"/>: a game's own server follows the clock's cheat.
    /// </summary>
    public Func<TimeSpan> CalendarShift { get; init; } = () => TimeSpan.Zero;

    /// <summary>The folder with the documents that the server hands out; without one it has none.</summary>
    public string? LiveFolder { get; init; }

    /// <summary>The game's own documents, which hold for all that those in <see cref="LiveFolder"/> lack.</summary>
    public string? GameLiveFolder { get; init; }

    /// <summary>The game's content, of which the server reads a few tables too; by default the folder around the live one.</summary>
    public string? ContentFolder { get => field ?? Path.GetDirectoryName(LiveFolder); init; }

    /// <summary>Opens the simulations, and the calls with which testers change events and configurations.</summary>
    public bool AllowsDebugCalls { get; init; }

    /// <summary>Receives the server's own failures, on any thread; never anything that a caller sent.</summary>
    public Action<string> Log { get; init; } = _ => { };

    public static string NewKey() => Convert.ToHexString(RandomNumberGenerator.GetBytes(24));
}
