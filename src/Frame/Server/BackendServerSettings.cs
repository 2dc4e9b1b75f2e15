using BackendHttp;

namespace Zarnok.Backend.Server;

/// <summary>Which game servers there are. With none, the game keeps to its own files and trusts the device's clock.</summary>
public sealed record BackendServerSettings(IReadOnlyList<BackendEnvironmentDefinition> Environments)
{
    public static BackendServerSettings None => new([]);

    public BackendLog.LogLevel LogLevel { get; init; } = BackendLog.LogLevel.Warning;

    /// <summary>Makes the transport to an address; tests put a faulty one here.</summary>
    public Func<Uri, IHttpAdapter> NewAdapter { get; init; } = address => new HttpAdapter(address);

    /// <summary>For the calls that don't go through that transport: shorter time-outs are lengthened to it.</summary>
    public TimeSpan LeastPatience { get; init; }

    /// <summary>Tells the game's own server how far a developer has moved the clock; other servers keep their time.</summary>
    public Action<TimeSpan>? ShiftCalendar { get; init; }

    /// <summary>The server is not the game's own, so it learns how the player plays only if they agree.</summary>
    public bool IsSomebodyElses { get; init; }

    /// <param name="takesDebugCalls">Testers may do there what no player can, such as making up other players.</param>
    public static BackendServerSettings For(Uri address, string serverKey, bool takesDebugCalls = false) =>
        new([new(takesDebugCalls ? BackendEnvironmentType.Dev : BackendEnvironmentType.Prod, address, serverKey)]);
}

public enum BackendEnvironmentType
{
    Local = 0,
    Dev = 1,
    Staging = 2,
    Prod = 3,
}

/// <param name="Address">Scheme, host and port.</param>
public sealed record BackendEnvironmentDefinition(BackendEnvironmentType Type, Uri Address, string ServerKey)
{
    public override string ToString() => $"Environment type: {Type}";
}
