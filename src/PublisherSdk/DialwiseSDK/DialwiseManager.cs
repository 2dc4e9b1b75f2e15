/*
 * Runs the start of the remote configuration, from the saved answer through the request to the
 * fallback. Initialize applies the cached text first, then asks the server within a time limit,
 * and reads the game's own file only if neither gave a configuration. Each text goes through
 * TryApply, which replaces Configuration and Source together or leaves both as they were. Publish
 * then hands the result to analytics and the debugger gate and reports changes of cohort.
 */
using Brimvale.Engine.Platform;
using Newtonsoft.Json;
using Zarnok.Analytics;
using Zarnok.CrashReport;
using Zarnok.Debugging;

namespace Zarnok.Dialwise.Core;

/// <summary>Loads the configuration once a start: the server's answer, else the last that could be read, else the game's own.</summary>
public sealed class DialwiseManager(
    DialwiseAddress address, WebRequest web, DialwiseReader reader, DialwisePersistentData saved, AnalyticsManager analytics,
    AnalyticsSettings settings, CrashReportManager crashReports, Application application, ZarnokLog sdkLog, ILog log,
    DebuggerGate? debuggerGate = null)
{
    /// <summary>In milliseconds, like the limits.</summary>
    public const int TimeoutWithoutCache = 3000;

    const int ShortestTimeout = 100, LongestTimeout = 10_000;
    const string Tag = nameof(DialwiseManager);

    public DialwiseConfiguration Configuration { get; private set; } = DialwiseConfiguration.Empty;

    /// <summary>Where the configuration in force comes from, for the debugger.</summary>
    public string Source { get; private set; } = "nowhere";

    internal DialwiseReader Reader => reader;

    /// <summary>Never fails, and without a server it is complete when it returns.</summary>
    public async Task Initialize()
    {
        if (!settings.useRemoteConfig) return;
        try
        {
            // An answer received by another version of the game is dropped before it can be
            // applied.
            if (saved.SavedConfigVersion != application.Version) saved.SavedConfig = null;
            // Comes before the request because the cached configuration supplies its time-out, and
            // stays in force if the request fails.
            var hasCache = saved.SavedConfig is { Length: > 0 } cache && TryApply(() => cache, "the last answer");
            // The server is asked even with a cache. If the own file cannot be read either, the
            // empty configuration stays and is published.
            if (!await LoadConfiguration(hasCache) && !hasCache) TryApply(reader.OwnText, "content/live/live-settings.json");
            Publish();
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Report("Dialwise initialization error failed with exception: ", failure);
        }
    }

    async Task<bool> LoadConfiguration(bool hasCache)
    {
        // Without a cache the limit is 3000, whatever the tester saved. With one, a tester's 50 is
        // raised to 100, and a configured 20000 is cut to 10000.
        var wish = hasCache ? saved.SavedTimeout ?? Configuration.Debug.timeoutInMilliseconds : TimeoutWithoutCache;
        var timeout = Math.Clamp(wish, ShortestTimeout, LongestTimeout);
        sdkLog.LogDebug(Module.DIALWISE, Tag, $"Has cache: {hasCache}, Init with current timeout -> {timeout}ms");
        if (!web.IsWorthAsking || address.Build() is not { } url)
        {
            sdkLog.LogDebug(Module.DIALWISE, Tag, "Dialwise TimeOut - Internet is not reachable");
            return false;
        }
        // Saved before the request is sent, so the path is known even when the request fails.
        saved.SavedURL = WebRequest.PathOf(url);
        try
        {
            return Take(await web.SendAsync(HttpMethod.Get, url, TimeSpan.FromMilliseconds(timeout)));
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Report("LoadConfiguration API call failed with exception: ", failure);
            return false;
        }
    }

    /// <summary>
    /// Tracks the request whether or not its answer could be used, and returns whether it is now in
    /// force.
    /// </summary>
    bool Take(WebAnswer answer)
    {
        var hasFailed = WebRequest.HadErrors(answer);
        if (hasFailed) log.Warning($"[Dialwise] {answer.Path}: {answer.Error}");
        var isTaken = !hasFailed && TryApply(() => answer.Text, answer.Path);
        // Saved only once it has been read, so an unreadable answer does not displace the last
        // good one. A simulated answer holds for this start alone; cached, it could outlive the
        // tester's choice.
        if (isTaken && !address.IsSimulation) (saved.SavedConfig, saved.SavedConfigVersion) = (answer.Text, application.Version);
        analytics.TrackCustomEvent("dialwise_request", new()
        {
            ["path"] = answer.Path,
            ["http_response_code"] = answer.ResponseCode,
            ["timeout"] = answer.HasTimedOut,
            ["applied"] = isTaken,
        }, null, [AnalyticsProvider.ZarnokAnalytics], null);
        return isTaken;
    }

    /// <summary>
    /// Takes a function, so that a failure to read the file is caught here just like a mistake in
    /// the text.
    /// </summary>
    bool TryApply(Func<string> text, string source)
    {
        try
        {
            (Configuration, Source) = (reader.Read(text()), source);
            return true;
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            log.Warning($"[Dialwise] {source} is not used: {failure.Message}");
            return false;
        }
    }

    void Publish()
    {
        // The first such item counts; without one, analytics keeps the configuration it has.
        if (Configuration.Items.OfType<AnalyticsConfig>().FirstOrDefault() is { } config) analytics.Config = config;
        debuggerGate?.IsDeviceAuthorized = Configuration.Debug.isDeviceAuthorized;
        ReportCohorts(Configuration.Segmentation);
    }

    /// <summary>
    /// Compares the saved assignments with the present ones by value. If test t1 moves from cohort
    /// a to b, it reports the exit from a, then the assignment to b.
    /// </summary>
    void ReportCohorts(ZarnokConfig segmentation)
    {
        var before = saved.CachedAssignation;
        // Tests and cohorts are matched by position, and Zip stops at the shorter list: t1 and t2
        // with only c1 give the one pair t1, c1.
        var now = segmentation.AbTestIdsToList.Zip(segmentation.CohortIdsToList, (test, cohort) => new DialwiseAssignment(test, cohort))
            .Where(place => place.test != "").ToList();
        foreach (var place in before.Except(now)) analytics.TrackDialwiseAbTestExit(place.test, place.cohort);
        foreach (var place in now.Except(before)) analytics.TrackDialwiseAbTestAssignment(place.test, place.cohort);
        // Order counts here but not above, so a mere reordering is saved without any report.
        if (!before.SequenceEqual(now)) saved.CachedAssignation = now;
    }

    void Report(string what, Exception failure)
    {
        sdkLog.LogError(Module.DIALWISE, Tag, what + failure.Message);
        crashReports.LogException(failure);
    }
}
