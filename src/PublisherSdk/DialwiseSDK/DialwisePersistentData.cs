using Brimvale.Engine.Platform;

namespace Zarnok.Dialwise.Core;

/// <summary>The publisher's kinds of server; <c>tech</c> is the players'. Here the game's own stands for all three.</summary>
public enum DialwiseServerType { tech, staging, dev }

/// <summary>Which version of a configuration is asked for.</summary>
public enum Status { live, wip, history }

/// <summary>A segment, a test, a cohort or a sandbox that a tester has chosen.</summary>
public sealed record DialwiseSelection(string id, string name = "");

public sealed record DialwiseAssignment(string test, string cohort);

/// <summary>
/// What the remote configuration keeps on this device. Only a tester ever changes the selections, and a release goes by none of them.
/// </summary>
public sealed class DialwisePersistentData(Blackboard blackboard, Application application)
{
    const string ConfigKey = "ConfigPlayerPrefsConfigPlayerPrefs", UrlKey = "ConfigPlayerPrefsConfigUrlPrefs";

    public DialwiseServerType SavedServer
    {
        get => blackboard.Get("RemoteConfigServer", DialwiseServerType.tech);
        set => blackboard.SetPersistent("RemoteConfigServer", value);
    }

    public Status SavedStatus
    {
        get => application.IsDevelopmentBuild ? blackboard.Get("RemoteConfigVersion", Status.live) : Status.live;
        set => blackboard.SetPersistent("RemoteConfigVersion", value);
    }

    public string? SavedAppId { get => Chosen<string>("dwDebugAppId"); set => Set("dwDebugAppId", value); }
    public string? SavedVersionId { get => Chosen<string>("dwDebugVersionId"); set => Set("dwDebugVersionId", value); }
    public DialwiseSelection? SavedSandbox { get => Chosen<DialwiseSelection>("dwDebugSandboxId"); set => Set("dwDebugSandboxId", value); }
    public IReadOnlyList<DialwiseSelection> SavedSegments { get => GetList("dwDebugSegmentsId"); set => Set("dwDebugSegmentsId", value); }
    public IReadOnlyList<DialwiseSelection> SavedABTests { get => GetList("dwDebugAbTestId"); set => Set("dwDebugAbTestId", value); }
    public IReadOnlyList<DialwiseSelection> SavedCohorts { get => GetList("dwDebugCohortId"); set => Set("dwDebugCohortId", value); }

    /// <summary>The last answer that could be read.</summary>
    public string? SavedConfig { get => Get<string>(ConfigKey); set => Set(ConfigKey, value); }

    /// <summary>The version of the game that received it.</summary>
    public string? SavedConfigVersion { get => Get<string>("DialwiseConfigAppVersion"); set => Set("DialwiseConfigAppVersion", value); }

    /// <summary>Without its query, which describes the player.</summary>
    public string? SavedURL { get => Get<string>(UrlKey); set => Set(UrlKey, value); }

    /// <summary>The cohorts that were last reported.</summary>
    public IReadOnlyList<DialwiseAssignment> CachedAssignation
    {
        get => Get<IReadOnlyList<DialwiseAssignment>>("DialwiseAssignation") ?? [];
        set => Set("DialwiseAssignation", value);
    }

    /// <summary>A tester's time-out in milliseconds, in place of the configuration's own.</summary>
    public int? SavedTimeout
    {
        get => application.IsDevelopmentBuild && blackboard.Get("DialwiseTimeout", 0) is > 0 and var timeout ? timeout : null;
        set => blackboard.SetPersistent("DialwiseTimeout", value ?? 0);
    }

    public bool IsSimulation => SavedCohorts.Count > 0 || SavedSegments.Count > 0;

    public void Save(DialwiseSelection test, DialwiseSelection cohort) => (SavedABTests, SavedCohorts) = ([test], [cohort]);

    /// <summary>Forgets all that a tester has chosen.</summary>
    public void Clear()
    {
        (SavedAppId, SavedVersionId, SavedSandbox, SavedStatus) = (null, null, null, Status.live);
        SavedSegments = SavedABTests = SavedCohorts = [];
    }

    IReadOnlyList<DialwiseSelection> GetList(string key) => Chosen<IReadOnlyList<DialwiseSelection>>(key) ?? [];

    T? Chosen<T>(string key) where T : class => application.IsDevelopmentBuild ? Get<T>(key) : null;

    T? Get<T>(string key) where T : class => blackboard.Get<T?>(key, null);

    void Set<T>(string key, T? value) where T : class
    {
        if (value is null) blackboard.Remove(key);
        else blackboard.SetPersistent(key, value);
    }
}
