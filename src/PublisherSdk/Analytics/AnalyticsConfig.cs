namespace Zarnok.Analytics;

/// <summary>The remote configuration's item for the publisher's analytics.</summary>
public sealed class AnalyticsConfig
{
    public int waitIntervalSeconds = 5;
    public int maxNumberOfEventsPerFile = 5000;

    /// <summary>Names with commas between them; empty for all.</summary>
    public string enabledEvents = "";

    public int sessionIdRenewalIntervalInSeconds = 300;
    public int eventLifeTimeInDays = 30;

    /// <summary>How long one file is written to before the next is begun; 0 for as long as it has room.</summary>
    public int fileIntervalInSeconds;

    public bool IsEnabled(string eventName) =>
        string.IsNullOrEmpty(enabledEvents) || enabledEvents.Split(',', StringSplitOptions.TrimEntries).Contains(eventName);
}
