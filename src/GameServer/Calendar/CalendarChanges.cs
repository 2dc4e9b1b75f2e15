namespace Brimvale.GameServer;

/// <summary>What testers have done to the calendar. A server without debug calls ignores it.</summary>
sealed class CalendarChanges
{
    public List<CalendarRun> Added { get; set; } = [];

    /// <summary>When a run was ended early, by its instance id.</summary>
    public Dictionary<string, long> Ended { get; set; } = [];

    /// <summary>The parent of a container, both by id.</summary>
    public Dictionary<string, string> Parents { get; set; } = [];

    public List<FeatureInstanceConfig> Configs { get; set; } = [];
}
