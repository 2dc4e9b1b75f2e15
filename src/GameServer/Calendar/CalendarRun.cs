namespace Brimvale.GameServer;

/// <summary>One run of a timed feature, in seconds since 1970; its end is the first moment after it.</summary>
sealed record CalendarRun(
    string FeatureId, string ContainerId, string InstanceId, string ConfigVersion, long Start, long End, int AnticipationSecs)
{
    /// <summary>How many runs the feature had before. What has its turn in each run goes by it.</summary>
    public long Number { get; init; }

    public FeatureState StateAt(long now) => now >= End ? FeatureState.FINISHED
        : now >= Start ? FeatureState.RUNNING
        : now >= Start - AnticipationSecs ? FeatureState.ANTICIPATION
        : FeatureState.NOT_STARTED;
}
