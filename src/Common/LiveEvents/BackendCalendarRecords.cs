namespace Brimvale.Common.LiveEvents;

public enum BackendCalendarFeatureState { NotStarted, Anticipation, Running, Finished }

/// <summary>A feature in the game server's calendar.</summary>
public sealed record BackendCalendarContainer(string FeatureId, string ContainerId, string ConfigVersion);

/// <summary>One occurrence in the game server's calendar, announced <paramref name="AnticipationSecs"/> before its start.</summary>
public sealed record BackendCalendarInstance(string FeatureId, string InstanceId, string ContainerId, string ParentContainerId,
    string ConfigVersion, BackendCalendarFeatureState State, DateTime StartDate, DateTime EndDate, int AnticipationSecs);
