/*
 * Forwards game events, custom events and exceptions to the analytics and crash-report managers.
 * The start and the end of a game are more than a single call: each also tells the crash reports,
 * and the end counts towards the conditions for showing advertisements. `Construct` must have run
 * first, and `OnGameFinished` also needs `_ads`, which the advertisement part of the class sets.
 */
using Zarnok.Analytics;
using Zarnok.CrashReport;

namespace Zarnok;

public sealed partial class Pemberkit
{
    AnalyticsManager _analytics;
    ZarnokAnalyticsManager _sessionContext;
    CrashReportManager _crashReports;
    ZarnokLog _log;

    void Construct(AnalyticsManager analytics, ZarnokAnalyticsManager sessionContext, CrashReportManager crashReports, ZarnokLog log) =>
        (_analytics, _sessionContext, _crashReports, _log) = (analytics, sessionContext, crashReports, log);

    /// <summary>
    /// Should be called after initialization has finished, which `SubscribeOnInitFinishedEvent`
    /// announces. The level number may be null and is handed on as it is.
    /// </summary>
    public void OnGameStarted(
        string? levelNumber, Dictionary<string, object>? eventProperties = null, Dictionary<string, object>? eventContextProperties = null)
    {
        if (!behaviour.IsInitFinished)
        {
            // Only reports the mistake. The method does not return here, so the crash report and
            // the event below are still sent on to their managers.
            _log.LogError(Module.COMMON, ZarnokLog.TAG, "OnGameStarted is called too early. Please subscribe to "
                + "Pemberkit.SubscribeOnInitFinishedEvent and wait until the Zarnok Pemberkit is initialized.");
        }
        _crashReports.LogLevelStart(levelNumber);
        _analytics.TrackGameStarted(new GameStartedParameters
        {
            level = levelNumber,
            eventProperties = eventProperties,
            eventContextProperties = eventContextProperties,
        });
    }

    /// <summary>
    /// Tells the crash reports first, then tracks the result, then counts the game. `levelComplete`
    /// becomes the event's `status` and has no other effect.
    /// </summary>
    public void OnGameFinished(bool levelComplete, float score, string? levelNumber, Dictionary<string, object>? eventProperties = null,
        Dictionary<string, object>? eventContextProperties = null)
    {
        _crashReports.LogLevelFinish();
        _analytics.TrackGameFinished(new GameFinishedParameters
        {
            status = levelComplete,
            score = score,
            level = levelNumber,
            eventProperties = eventProperties,
            eventContextProperties = eventContextProperties,
        });
        // Counts lost games as well as won ones, and is skipped while there are no display
        // conditions.
        _ads.DisplayConditions?.IncrementGamesPlayed();
    }

    public void OnGamePauseButtonClicked(bool pauseStatus) => _analytics.TrackGamePauseButtonClicked(pauseStatus);

    public void OnItemTransaction(ItemTransactionParameters parameters) => _analytics.TrackItemTransaction(parameters);

    public void TrackCustomEvent(string eventName, Dictionary<string, object>? eventProperties = null, string? type = null,
        List<AnalyticsProvider>? analyticsProviders = null, Dictionary<string, object>? eventContextProperties = null) =>
        _analytics.TrackCustomEvent(eventName, eventProperties, type, analyticsProviders, eventContextProperties);

    /// <summary>
    /// Takes no part in the start and end of a game; the analytics manager alone decides what
    /// follows from it.
    /// </summary>
    public void OnGameInteractable() => _analytics.OnGameInteractable();

    /// <summary>A text, number or flag that every later event carries, or only those that are named.</summary>
    public void AddZKASessionContextParameter(string key, object value, List<string>? selectedEventNames = null) =>
        _sessionContext.AddSessionContextParameter(key, value, selectedEventNames);

    public void SetCrashReportingUserId(string userId) => _crashReports.SetUserId(userId);

    public void LogException(Exception exception) => _crashReports.LogException(exception);
}
