using System.Diagnostics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zarnok.Dialwise.Core;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Core;

/// <summary>Downloads a document, once and within a time-out. What goes wrong comes back as an error text, never as an exception.</summary>
public sealed class ConfigLoader(WebRequest web, DialwisePersistentData saved, ILog log)
{
    /// <summary>A tester's time-out in milliseconds, which holds while cohorts or segments are simulated; 0 for the usual one.</summary>
    public int SimulationTimeout { get; set; }

    public async Task<ConfigResponse> GetConfigAsync(string url, int timeoutInMilliseconds = -1)
    {
        var config = Prepare(url, timeoutInMilliseconds);
        var started = Stopwatch.GetTimestamp();
        return config.errorMessage is null ? Finish(config, await Send(config), started) : config;
    }

    /// <summary>Holds the calling thread for up to the time-out.</summary>
    public ConfigResponse GetConfig(string url, int timeoutInMilliseconds = -1)
    {
        var config = Prepare(url, timeoutInMilliseconds);
        var started = Stopwatch.GetTimestamp();
        return config.errorMessage is null ? Finish(config, Send(config).GetAwaiter().GetResult(), started) : config;
    }

    /// <param name="request">Null after a time-out.</param>
    public void UpdateConfigResponse(ConfigResponse config, WebAnswer? request)
    {
        (config.payloadSize, config.responseCode) = (request?.DownloadedBytes ?? 0, request?.ResponseCode ?? -1);
        config.errorMessage = GetRequestError(request, config.requestDuration.TotalMilliseconds);

        // The game goes on with what it has, so this is no error of its own.
        if (config.errorMessage is { } error) log.Warning($"Kestrova: {config.Path}: {error}");
        else config.json = request!.Text;
    }

    public static string? GetRequestError(WebAnswer? request, double duration)
    {
        if (request is null) return $"Kestrova Timeout after {duration}ms";
        if (WebRequest.HadErrors(request)) return $"{request.Error} : {DocumentTexts.Quoted(request.Text)}";
        try
        {
            // Hardly any answer has the word, and the others need not be parsed twice.
            if (!request.Text.Contains("\"success\"")) return null;
            var body = JObject.Parse(request.Text);
            if (body["success"] is not JValue { Value: false }) return null;
            return $"error : {request.Path}, {DocumentTexts.Quoted($"{body["reason"]}. {body["details"]}")}";
        }
        catch (JsonException)
        {
            return null;
        }
    }

    ConfigResponse Prepare(string url, int timeout)
    {
        var config = new ConfigResponse(saved.IsSimulation && SimulationTimeout != 0 ? SimulationTimeout : timeout) { url = url };
        if (web.IsWorthAsking) log.Info($"Kestrova Config Url: {config.Path}");
        else config.errorMessage = "There is no server to ask.";
        return config;
    }

    Task<WebAnswer> Send(ConfigResponse config) =>
        web.SendAsync(HttpMethod.Get, config.url, TimeSpan.FromMilliseconds(config.currentTimeoutInMilliseconds));

    ConfigResponse Finish(ConfigResponse config, WebAnswer answer, long started)
    {
        (config.requestDuration, config.hasTimeout) = (Stopwatch.GetElapsedTime(started), answer.HasTimedOut);
        UpdateConfigResponse(config, answer.HasTimedOut ? null : answer);
        return config;
    }
}
