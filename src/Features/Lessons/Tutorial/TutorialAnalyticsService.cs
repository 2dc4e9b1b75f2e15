/*
 * Sends a tutorial step as one custom funnel event, with the step's name and the playtime read at
 * the moment of the call.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Tutorial;

public sealed class TutorialAnalyticsService(IAnalyticsService analytics, IDateTimeService time) : ITutorialAnalyticsService
{
    public void TrackTutorialStep(string stepName) => analytics.TrackCustomEvent("onboarding_funnel_step", "custom",
        EAnalyticaProviderType.ZarnokAnalytics, new() { ["action_name"] = stepName, ["time_duration"] = time.GetPlaytime() });
}
