/*
 * Carries the quest calls to the game server and turns its answers into the game's own types. The
 * calls that bring event data share StatusOf, TimingOf and QuestsOf, and mutations go through
 * Read, which joins these with an outcome. Failure takes two forms: a missing server, a failed
 * request or a quest without its config throws, while a refusal comes back as a result whose
 * Success is false. Nothing is remembered between calls, so the caller has to know which guild and
 * week an answer belongs to.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Time;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Guilds;

/// <summary>The quests' calls of the game server. Every failure reaches the caller.</summary>
public interface IGuildQuestBackendService
{
    Task<GuildQuestSyncResult> SyncAsync(string guildID, string instanceID);

    /// <param name="key">The deed's own, which makes sending it twice harmless.</param>
    Task<GuildQuestMutationResult> ContributeAsync(string guildID, string instanceID, string questId, long amount, string? key);

    /// <param name="key">The claim's own, which makes sending it twice harmless.</param>
    Task<GuildQuestMutationResult> ClaimAsync(string guildID, string instanceID, string questId, string key);

    /// <summary>Tells that what the player was still owed for that week has been mailed.</summary>
    Task<GuildQuestEndResult> EndAsync(string? guildID, string instanceID, IReadOnlyList<string>? completedUnclaimedQuestIds);

    Task<GuildQuestMutationResult> DebugSetProgressAsync(string guildID, string instanceID, string questId, long progress);

    Task DebugScheduleEventAsync(
        string featureId, int startInSecs, int durationSecs, string configId, string filterId, string requirementId);

    Task DebugEndFeatureInstanceAsync(string instanceId);
}

public sealed class GuildQuestBackendService(IDateTimeService dateTimeService, ILog log, BackendServer? backendServer = null)
    : IGuildQuestBackendService
{
    /// <summary>
    /// Checked at each use and not at construction, so the service can be built without a server.
    /// The calls are async, so the exception reaches the caller through the awaited task.
    /// </summary>
    BackendHttpClient Client => backendServer?.Client ?? throw new InvalidOperationException("The game runs without a server.");

    public async Task<GuildQuestSyncResult> SyncAsync(string guildID, string instanceID)
    {
        // The request carries only the instance. Whether the player is still in guildID when the
        // answer comes is for the caller to check, as GuildQuestService does in Accept.
        var answer = await Client.TolvatGuildQuestsSyncAsync(new() { InstanceId = instanceID });
        // Each result but STALE_INSTANCE counts as Ok, so Ok alone doesn't mean that the week is
        // running: an answer without data is Ok with the status Disabled. Callers must look at the
        // status too.
        return new(StatusOf(answer.Data), TimingOf(answer.Data), QuestsOf(answer.Data),
            answer.Result == SyncResult.STALE_INSTANCE ? GuildQuestSyncOutcome.StaleInstance : GuildQuestSyncOutcome.Ok);
    }

    public async Task<GuildQuestMutationResult> ContributeAsync(
        string guildID, string instanceID, string questId, long amount, string? key)
    {
        var answer = await Client.TolvatGuildQuestsContributeAsync(
            new() { GuildId = guildID, InstanceId = instanceID, QuestId = questId, Amount = amount, ContributionKey = key });
        // A code without a case of its own, a new one from the server included, becomes
        // Unrecoverable. GuildQuestService then drops its quests, unless the refusal brought the
        // running ones along.
        return Read(answer.Data, answer.Success, answer.Result switch
        {
            ContributeResult.OK => GuildQuestMutationOutcome.Ok,
            ContributeResult.EVENT_OVER => GuildQuestMutationOutcome.EventOver,
            ContributeResult.STALE_INSTANCE => GuildQuestMutationOutcome.StaleInstance,
            _ => GuildQuestMutationOutcome.Unrecoverable,
        });
    }

    public async Task<GuildQuestMutationResult> ClaimAsync(string guildID, string instanceID, string questId, string key)
    {
        var answer = await Client.TolvatGuildQuestsClaimQuestAsync(
            new() { GuildId = guildID, InstanceId = instanceID, QuestId = questId, ClaimKey = key });
        return Read(answer.Data, answer.Success, answer.Result switch
        {
            ClaimQuestResult.OK => GuildQuestMutationOutcome.Ok,
            ClaimQuestResult.EVENT_OVER => GuildQuestMutationOutcome.EventOver,
            ClaimQuestResult.STALE_INSTANCE => GuildQuestMutationOutcome.StaleInstance,
            _ => GuildQuestMutationOutcome.Unrecoverable,
        });
    }

    public async Task<GuildQuestEndResult> EndAsync(
        string? guildID, string instanceID, IReadOnlyList<string>? completedUnclaimedQuestIds)
    {
        // Here the guild and the list may be null, since a player who has left a guild can still
        // have a week to end. Both are sent as empty values.
        var answer = await Client.TolvatGuildQuestsEndAsync(
            new() { GuildId = guildID ?? "", InstanceId = instanceID, QuestIds = [.. completedUnclaimedQuestIds ?? []] });
        // The status and the empty list are fixed values and say nothing about the week; only
        // Success and the outcome come from the answer.
        return new(answer.Success, GuildQuestEventStatus.Disabled, [], answer.Result switch
        {
            EndResult.OK => GuildQuestEndOutcome.Ok,
            EndResult.STALE_INSTANCE => GuildQuestEndOutcome.StaleInstance,
            _ => GuildQuestEndOutcome.Unrecoverable,
        });
    }

    public async Task<GuildQuestMutationResult> DebugSetProgressAsync(string guildID, string instanceID, string questId, long progress)
    {
        var answer = await Client.DebugTolvatGuildQuestsSetProgressAsync(
            new() { InstanceId = instanceID, QuestId = questId, Progress = progress });
        // The outcome is Ok even for a refusal, so the caller has to go by Success.
        return Read(answer.Data, answer.Success, GuildQuestMutationOutcome.Ok);
    }

    public async Task DebugScheduleEventAsync(
        string featureId, int startInSecs, int durationSecs, string configId, string filterId, string requirementId)
    {
        var answer = await Client.FeatureInstanceDebugScheduleContainerAsync(new()
        {
            Settings = [new() { ConfigId = configId, FilterId = filterId, RequirementId = requirementId }],
            FeatureId = featureId,
            StartInSecs = startInSecs,
            DurationSecs = durationSecs,
        });
        log.Info($"[GuildQuestBackendService] DebugScheduleEvent OK: containerId={answer.ContainerId}, " +
            $"instanceIds=[{string.Join(", ", answer.InstanceIds ?? [])}]");
    }

    public async Task DebugEndFeatureInstanceAsync(string instanceId)
    {
        await Client.FeatureInstanceDebugEndAsync(new() { InstanceId = instanceId });
        log.Info($"[GuildQuestBackendService] DebugEndFeatureInstance OK: instanceId={instanceId}");
    }

    /// <summary>
    /// Success needs the data as well. An answer that reports success without data becomes a
    /// failure with the status Disabled, no timing and no quests, yet it keeps the outcome passed
    /// in, so read Success before the outcome.
    /// </summary>
    GuildQuestMutationResult Read(TolvatGuildQuestsEventData? data, bool success, GuildQuestMutationOutcome outcome) =>
        new(success && data != null, StatusOf(data), TimingOf(data), QuestsOf(data), outcome);

    GuildQuestEventStatus StatusOf(TolvatGuildQuestsEventData? data) =>
        data == null ? GuildQuestEventStatus.Disabled : Known<EventState, GuildQuestEventStatus>(data.State, "event");

    // Both are seconds since then: the end of a running week is a negative number of seconds ago.
    GuildQuestTimingInfo? TimingOf(TolvatGuildQuestsEventData? data) => data == null ? null
        : data.TimingData is { } timing ? new(SecondsAgo(timing.StartDeltaSeconds), SecondsAgo(timing.EndDeltaSeconds))
        : new(0, 0);

    /// <summary>
    /// ServerNow is read as UTC; a DateTime of kind Local would throw here on a device whose zone
    /// isn't at offset zero. If now is second 1000, a start delta of 300 gives 700 and an end delta
    /// of -200 gives 1200.
    /// </summary>
    long SecondsAgo(long seconds) => new DateTimeOffset(dateTimeService.ServerNow, TimeSpan.Zero).ToUnixTimeSeconds() - seconds;

    List<GuildQuestInfo> QuestsOf(TolvatGuildQuestsEventData? data) => (data?.PlayerData?.Quests ?? []).ConvertAll(quest =>
    {
        // Missing data, player data or quests just give an empty list, but a single quest without
        // its config fails the whole answer.
        var config = quest.QuestConfig ?? throw new InvalidDataException($"The quest {quest.QuestId} came without its target.");
        return new GuildQuestInfo(quest.QuestId ?? "", ParseRequirement(config.Requirement), quest.Progress, config.Target, config.XpReward,
            config.CoinReward, Known<QuestState, GuildQuestState>(quest.State, "quest"));
    });

    GuildTriggerType? ParseRequirement(string? text)
    {
        if (string.IsNullOrEmpty(text)) return null;
        var names = Enum.GetNames<GuildTriggerType>();
        // Comparing names keeps out numbers in text form, which Enum.Parse would accept. Without a
        // match the requirement is null: the quest is still listed, but no deed is counted for it.
        var index = Array.FindIndex(names, name => name.Equals(text, StringComparison.OrdinalIgnoreCase));
        if (index >= 0) return Enum.Parse<GuildTriggerType>(names[index]);
        log.Warning($"[GuildQuestBackendService] Unknown requirement: '{text}'");
        return null;
    }

    /// <summary>The game's state of the same number, or its first.</summary>
    TState Known<TWire, TState>(TWire state, string what) where TWire : struct, Enum where TState : struct, Enum
    {
        // GetValues sorts by number and the wire number serves as the index, so the game's enum
        // must start at 0 and have no gaps. Wire number 2 gives the third state. A defined wire
        // number beyond the game's last state throws instead of falling back to the first.
        if (Enum.IsDefined(state)) return Enum.GetValues<TState>()[Convert.ToInt32(state)];
        log.Warning($"[GuildQuestBackendService] Unknown {what} state: '{Convert.ToInt32(state)}', defaulting to {default(TState)}");
        return default;
    }
}
