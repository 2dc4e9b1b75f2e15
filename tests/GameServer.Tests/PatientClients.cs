using BackendHttp;

namespace Brimvale.GameServer.Tests;

/// <summary>Clients that wait for a server however busy the machine is.</summary>
static class PatientClients
{
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    /// <param name="key">In place of the server's own.</param>
    public static BackendHttpClient NewClient(this GameServerHost host, string? key = null, Func<Task>? reAuthenticate = null) =>
        new(host.Address, key ?? host.ServerKey, new HttpAdapter(host.Address), reAuthenticate) { Timeout = (int)Patience.TotalSeconds };

    public static HttpClient NewHttpClient(this GameServerHost host) =>
        new(new SocketsHttpHandler { Expect100ContinueTimeout = Patience }) { BaseAddress = host.Address, Timeout = Patience };
}
