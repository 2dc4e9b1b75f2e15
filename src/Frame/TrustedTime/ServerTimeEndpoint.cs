using BackendHttp;
using Newtonsoft.Json;

namespace Zarnok.Backend.Server;

/// <summary>Asks the game server what time it is. Without a server, the device's clock answers at once.</summary>
public sealed class ServerTimeEndpoint(
    BackendServerSettings settings, BackendEnvironments environments, TimeProvider device, BackendLog log) : IDisposable
{
    const int TimeoutSeconds = 10;
    const long Year3000 = 32_503_680_000;

    IHttpAdapter? _http;
    Task<long?>? _question;
    bool _isFailing;

    public bool IsReachable => environments.IsServerless || environments.IsReachable;

    /// <summary>Seconds since 1970, or null after a failure. Those who ask while a request is under way share its answer.</summary>
    public Task<long?> Ask()
    {
        if (environments.Current is not { } server) return Task.FromResult<long?>(device.GetUtcNow().ToUnixTimeSeconds());
        return _question is { IsCompleted: false } ? _question : _question = Request(server.Address);
    }

    public void Dispose() => _http?.Dispose();

    async Task<long?> Request(Uri server)
    {
        var http = _http ??= settings.NewAdapter(server);
        var call = new HttpCall(HttpMethod.Get, new Uri(server, "/v2/server_time"), null, null, TimeSpan.FromSeconds(TimeoutSeconds));
        try
        {
            var seconds = await http.Run(async () => Read(await http.SendAsync(call)));
            _isFailing = false;
            return seconds;
        }
        catch (Exception failure)
        {
            // The clock asks every second; one line for each outage is enough.
            if (!_isFailing) log.Warning($"ERROR in Trusted Time. {failure.Message}");
            _isFailing = true;
            return null;
        }
    }

    static long Read(HttpAnswer answer) =>
        answer.Status == 200 && ApiJson.Read<TimeResponse>(answer.Text)?.EpochSeconds is > 0 and < Year3000 and long seconds
            ? seconds
            : throw new InvalidDataException($"The answer (status {answer.Status}) holds no time.");

    sealed class TimeResponse
    {
        [JsonProperty("epoch_seconds")] public long EpochSeconds { get; set; }
    }
}
