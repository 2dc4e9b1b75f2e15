/*
 * Takes the host's reports about games, items, funnels and tests and raises them as events. A
 * round runs from TrackGameStarted to TrackGameFinished, which share HasGameStarted, _gameTimer
 * and the stored counts. Storage is brought up to date before the events are raised, so handlers
 * that read it see the current round. The remaining methods mostly pass their arguments straight
 * on.
 */
namespace Zarnok.Analytics;

/// <summary>
/// The provider list may be the caller's own, so a handler that keeps it should copy it, as
/// AnalyticsEventReader does.
/// </summary>
public delegate void CustomEventHandler(string eventName, Dictionary<string, object>? eventProperties, string? type,
    IReadOnlyList<AnalyticsProvider> providers, Dictionary<string, object>? contextVariables);

// What the host reports.
public sealed partial class AnalyticsManager
{
    public event Action<GameStartedParameters>? OnGameStartedEvent;
    public event Action<GameFinishedParameters>? OnGameFinishedEvent;

    /// <summary>Carries the games started on this device, and whether this one's score is the highest.</summary>
    public event Action<int, bool>? OnGamePlayed;

    public event Action<ItemTransactionParameters>? OnTrackItemTransactionEvent;
    public event CustomEventHandler? OnTrackCustomEvent;

    /// <summary>An event of one of the SDK's own modules: its name, values and context.</summary>
    public event Action<string, Dictionary<string, object>?, Dictionary<string, object>?>? OnTrackEvent;

    /// <summary>Carries the funnel and the step.</summary>
    public event Action<string, string>? OnTrackZarnokFunnelEvent;

    public event Action<string>? OnTrackConversionEvent;

    /// <summary>Carries the test and the cohort.</summary>
    public event Action<string, string>? OnTrackDialwiseAbTestAssignmentEvent, OnTrackDialwiseAbTestExitEvent;

    /// <summary>
    /// A second start without a finish leaves this true, restarts the timer and counts another
    /// game, so the two starts get one finish event between them.
    /// </summary>
    public bool HasGameStarted { get; private set; }

    public void TrackGameStarted(GameStartedParameters parameters)
    {
        HasGameStarted = true;
        _gameTimer.Start();
        _storage.UpdateCurrentLevel(parameters.level);
        _storage.IncrementGameCount();
        _storage.ResetRvUsed();
        _storage.CreateRoundId();
        // The fallback comes after the storage calls and affects only what the event carries.
        if (string.IsNullOrEmpty(parameters.levelDefinitionID)) parameters.levelDefinitionID = parameters.level;
        OnGameStartedEvent?.Invoke(parameters);
    }

    public void TrackGameFinished(GameFinishedParameters parameters)
    {
        _gameTimer.Stop();
        _storage.UpdateCurrentLevel(parameters.level);
        if (parameters.status) _storage.IncrementSuccessfulGameCount();
        var isHighScore = _storage.UpdateGameHighestScore(parameters.score);
        // Raised while HasGameStarted is still true, which TrackConversions requires. It comes
        // even for a finish without a start, and so do the updates of level, successes and highest
        // score above.
        OnGamePlayed?.Invoke(_storage.GetGameCount(), isHighScore);

        parameters.gameDuration = _gameTimer.GetDuration();
        // Applied only now, so storage was given the level as it was reported, null included.
        parameters.level ??= "game";
        if (string.IsNullOrEmpty(parameters.levelDefinitionID)) parameters.levelDefinitionID = parameters.level;
        if (HasGameStarted)
        {
            // Cleared before the event, so that a handler which starts the next game at once
            // doesn't have its flag wiped.
            HasGameStarted = false;
            OnGameFinishedEvent?.Invoke(parameters);
        }
        // No warning: a game that is quit between two rounds does this as a matter of course.
        else _log.LogDebug(Module.ANALYTICS, Tag, "Game Finish was called before Game Started. Ignoring event.");
        // Comes last, so handlers of the finish can still read how many rewarded videos the round
        // used.
        _storage.ResetRvUsed();
    }

    public void TrackGamePauseButtonClicked(bool pause)
    {
        // Paused time is left out of gameDuration: 60 seconds with a 20 second pause gives 40000.
        // Pausing twice, or resuming a game that isn't paused, does nothing.
        if (pause) _gameTimer.Pause();
        else _gameTimer.Resume();
    }

    public void TrackItemTransaction(ItemTransactionParameters parameters) => OnTrackItemTransactionEvent?.Invoke(parameters);

    public void TrackCustomEvent(string eventName, Dictionary<string, object>? eventProperties = null, string? type = null,
        List<AnalyticsProvider>? analyticsProviders = null, Dictionary<string, object>? contextVariables = null)
    {
        // An empty list means the same as none, so an event can't be left without a destination by
        // passing one.
        var providers = analyticsProviders is { Count: > 0 } ? analyticsProviders : DefaultAnalyticsProvider;
        OnTrackCustomEvent?.Invoke(eventName, eventProperties, type, providers, contextVariables);
    }

    public void TrackEvent(string eventName, Dictionary<string, object>? values = null, Dictionary<string, object>? context = null) =>
        OnTrackEvent?.Invoke(eventName, values, context);

    /// <summary>Reports a step of a funnel, if the settings list that funnel.</summary>
    public void TrackZarnokFunnel(string funnel, string step)
    {
        if (_settings.zarnokFunnels.Contains(funnel)) OnTrackZarnokFunnelEvent?.Invoke(funnel, step);
    }

    public void TrackDialwiseAbTestAssignment(string test, string cohort) => OnTrackDialwiseAbTestAssignmentEvent?.Invoke(test, cohort);
    public void TrackDialwiseAbTestExit(string test, string cohort) => OnTrackDialwiseAbTestExitEvent?.Invoke(test, cohort);

    void TrackConversions(int gameCount, bool isHighScore)
    {
        foreach (var conversion in _settings.conversionEvents)
        {
            // The count must match exactly, so a conversion set at 10 games comes with the tenth
            // and not again with the eleventh. A finish without a start would repeat the last
            // count, which is why HasGameStarted is checked.
            if (HasGameStarted && conversion.gamesPlayed == gameCount) OnTrackConversionEvent?.Invoke(conversion.eventName);
        }
    }
}
