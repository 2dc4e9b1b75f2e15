namespace Brimvale.GameServer;

/// <summary>Whether the server is up, its version and its clock.</summary>
static class StatusEndpoints
{
    public static void Map(Api api, Readiness readiness, TimeProvider time)
    {
        var version = typeof(StatusEndpoints).Assembly.GetName().Version!.ToString(3);
        api.ForAnybody("GET /readiness", _ => readiness.Check());
        // The game's clock asks before anybody has signed in.
        api.ForAnybody("GET /v2/server_time", _ => new ServerTime { EpochSeconds = time.Seconds() });
        api.ForGames("GET /v2/version", _ => new StringValue { Value = version });
        api.ForGames("GET /v2/echo", request => new EchoResponse { Ips = [request.RemoteAddress?.ToString() ?? ""] });
    }
}
