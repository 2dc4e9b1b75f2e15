using System.Net.Sockets;
using Brimvale.Engine;
using Brimvale.Engine.Storage;
using Brimvale.GameServer;
using Zarnok.Backend.Server;

namespace Brimvale.Desktop;

/// <summary>The game server of this run: the game's own, inside this process, unless a setting names another or none.</summary>
public sealed class ServerConnection : IDisposable
{
    /// <summary>The address of a server that runs alone, or "none".</summary>
    public const string AddressVariable = "BRIMVALE_SERVER";

    public const string KeyVariable = "BRIMVALE_SERVER_KEY";

    readonly GameServerHost? _ownServer;

    ServerConnection(BackendServerSettings settings, GameServerHost? ownServer = null)
    {
        Settings = settings;
        _ownServer = ownServer;
    }

    /// <summary>To be bound in the program's container.</summary>
    public BackendServerSettings Settings { get; }

    /// <summary>Returns at once. Whatever goes wrong, the game still runs, from its files.</summary>
    public static ServerConnection Open(DataFolder folder, ILog log) => Environment.GetEnvironmentVariable(AddressVariable) switch
    {
        null or "" => StartOwnServer(folder, log),
        "none" => new(BackendServerSettings.None),
        var address => Named(address, Environment.GetEnvironmentVariable(KeyVariable), log),
    };

    public void Dispose() => _ownServer?.DisposeAsync().AsTask().GetAwaiter().GetResult();

    static ServerConnection StartOwnServer(DataFolder folder, ILog log)
    {
        try
        {
            var shiftTicks = 0L;
            var settings = new GameServerSettings(folder.PathOf("server"), GameServerSettings.NewKey())
            {
                LiveFolder = ContentFolder.Locate().PathOf("live"),
#if DEBUG
                AllowsDebugCalls = true,
#endif
                CalendarShift = () => TimeSpan.FromTicks(Volatile.Read(ref shiftTicks)),
                Log = log.Error,
            };
            var host = GameServerHost.Start(settings);
            var own = BackendServerSettings.For(host.Address, host.ServerKey, settings.AllowsDebugCalls);
            return new(own with { ShiftCalendar = shift => Volatile.Write(ref shiftTicks, shift.Ticks) }, host);
        }
        catch (SocketException failure)
        {
            return Without($"The game's server got no port ({failure.Message})", log);
        }
    }

    static ServerConnection Named(string text, string? key, ILog log)
    {
        if (!Uri.TryCreate(text, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
            return Without($"{AddressVariable} must be \"none\" or an address such as http://127.0.0.1:7350", log);
        if (string.IsNullOrEmpty(key)) return Without($"{KeyVariable} must hold the key of the server at {address.Host}", log);
        if (address.Scheme == "http" && !address.IsLoopback) log.Warning($"{address.Host} is reached without encryption; use https.");
        return new(BackendServerSettings.For(address, key) with { IsSomebodyElses = true });
    }

    static ServerConnection Without(string reason, ILog log)
    {
        log.Error($"{reason}; the game runs without a server.");
        return new(BackendServerSettings.None);
    }
}
