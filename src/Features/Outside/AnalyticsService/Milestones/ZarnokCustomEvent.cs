/*
 * Runs the life of one milestone event. A subclass calls Watch in its constructor, which
 * subscribes and tries at once; each later signal from the source, the first launch time or the
 * server clock tries again. The first try that can settle the matter stores a flag, sends the
 * event if it is in time, and stops listening through OnEventSent and Dispose.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Time;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.Analytics;

/// <summary>What every milestone needs.</summary>
public sealed record MilestoneServices(IAnalyticsService Analytics, IDateTimeService Time, IFirstLaunchTimeProvider FirstLaunch,
    IStoredSettings Settings, ILog Log);

/// <summary>A milestone: sent once for an installation, and only if the player reaches it in their first three days.</summary>
public abstract class ZarnokCustomEvent(string eventName, MilestoneServices services) : IDisposable
{
    const int MaxHoursSinceFirstLaunch = 72;

    Action? _stopListening;

    /// <summary>
    /// Also true for a milestone that ran out of time, since the same flag closes it unsent.
    /// </summary>
    public bool WasEventSent() => services.Settings.GetInt(eventName + "_was_sent") == 1;
    public void MarkEventAsSent() => services.Settings.SetInt(eventName + "_was_sent", 1);

    public void SendEvent() =>
        services.Analytics.TrackCustomEvent(eventName, "custom", EAnalyticaProviderType.ZarnokAnalytics | EAnalyticaProviderType.Adjust);

    public void Dispose()
    {
        _stopListening?.Invoke();
        _stopListening = null;
        services.FirstLaunch.OnFirstLaunchTimeAvailableChanged -= TrySendEventIfConditionsMet;
        services.Time.OnServerTimeBecameAvailable -= TrySendEventIfConditionsMet;
    }

    protected abstract bool AreThresholdConditionsToSendEventMet();

    protected virtual void OnEventSent() => Dispose();

    /// <summary>Ends a kind's constructor: listens to the kind's source for as long as the milestone is open.</summary>
    protected void Watch(Action subscribe, Action unsubscribe)
    {
        if (WasEventSent()) return;
        subscribe();
        // Must be set before the first try below, which may already close the milestone and needs
        // this to unsubscribe.
        _stopListening = unsubscribe;
        services.FirstLaunch.OnFirstLaunchTimeAvailableChanged += TrySendEventIfConditionsMet;
        services.Time.OnServerTimeBecameAvailable += TrySendEventIfConditionsMet;
        TrySendEventIfConditionsMet();
        services.Log.Info("[ZarnokCustomEvent] Created custom event: " + eventName);
    }

    protected void TrySendEventIfConditionsMet()
    {
        if (WasEventSent() || !services.FirstLaunch.IsFirstLaunchTimeAvailable() || !services.Time.ServerTimeAvailable) return;
        // Exactly 72 hours after the first launch is still in time.
        var isInTime = services.Time.ServerNow <= services.FirstLaunch.GetFirstLaunchTime().AddHours(MaxHoursSinceFirstLaunch);
        if (isInTime && !AreThresholdConditionsToSendEventMet()) return;
        // Marked before sending, so that a failure or another try during the send can't send it
        // twice.
        MarkEventAsSent();
        if (isInTime) SendEvent();
        OnEventSent();
    }
}
