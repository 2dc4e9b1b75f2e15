using Brimvale.Common.LiveEvents;

namespace Brimvale.Features.Guilds;

/// <summary>Under which ids the game server keeps the guilds' achievements and quests at the moment.</summary>
public interface IGuildFeatureInstanceProvider
{
    /// <summary>The server has told. What is missing then doesn't exist.</summary>
    bool IsKnown { get; }

    string? GetAchievementContainerId();

    /// <summary>The running week.</summary>
    string? GetQuestInstanceId();

    IReadOnlyList<string> GetFinishedQuestInstanceIds();
    IReadOnlyList<string> GetAllQuestInstanceIds();
}

public sealed class GuildCalendarProvider(IBackendCalendarService calendarService, ILog log) : IGuildFeatureInstanceProvider
{
    public const string GUILD_ACHIEVEMENTS_FEATURE_ID = "tolvat_guild_achievements";
    public const string GUILD_QUESTS_FEATURE_ID = "tolvat_guild_quests";

    public bool IsKnown => calendarService.GetAllPermanentContainers().Count + calendarService.GetAllTimedInstances().Count > 0;

    public string? GetAchievementContainerId()
    {
        var containers = calendarService.GetAllPermanentContainers();
        var id = containers.FirstOrDefault(container => container.FeatureId == GUILD_ACHIEVEMENTS_FEATURE_ID)?.ContainerId;
        return OrLogged(id, "permanent container", GUILD_ACHIEVEMENTS_FEATURE_ID);
    }

    // A clock that is far behind finds the first week still to come, and no fault in the calendar.
    public string? GetQuestInstanceId() => Quests().Any()
        ? Quests().FirstOrDefault(run => run.State == BackendCalendarFeatureState.Running)?.InstanceId
        : OrLogged(null, "timed instance", GUILD_QUESTS_FEATURE_ID);

    public IReadOnlyList<string> GetFinishedQuestInstanceIds() =>
        [.. Quests().Where(run => run.State == BackendCalendarFeatureState.Finished).Select(run => run.InstanceId)];

    public IReadOnlyList<string> GetAllQuestInstanceIds() => [.. Quests().Select(run => run.InstanceId)];

    IEnumerable<BackendCalendarInstance> Quests() =>
        calendarService.GetAllTimedInstances().Where(run => run.FeatureId == GUILD_QUESTS_FEATURE_ID);

    // Until the calendar has come there is nothing wrong yet.
    string? OrLogged(string? id, string what, string featureId)
    {
        if (id == null && IsKnown) log.Error($"[GuildCalendarProvider] No {what} found for featureId={featureId}");
        return id;
    }
}
