namespace Brimvale.Common.Guild;

/// <summary>The week's quests of the player's guild. Of two callbacks at most one is called, once.</summary>
public interface IGuildQuestService
{
    event Action? OnQuestsChanged;

    /// <summary>The running week; none while there is no such event.</summary>
    string? GetQuestInstanceId();

    void Fetch(Action? onSuccess = null, Action? onFailure = null);
    GuildQuestEventStatus GetEventStatus();
    GuildQuestTimingInfo? GetTimingData();

    /// <summary>Their tokens include the guild's perk.</summary>
    IReadOnlyList<GuildQuestInfo> GetQuests();

    bool HasClaimableRewards();

    /// <summary>Marks the quest as taken on the game server; whoever called pays its tokens on success.</summary>
    void ClaimQuest(string questId, Action? onSuccess = null, Action? onFailure = null);

    void DebugSetProgress(string questId, long progress, Action? onSuccess = null, Action? onFailure = null);
    void DebugEndFeatureInstance(Action? onSuccess = null, Action? onFailure = null);
    void DebugScheduleEvent(int startInSecs, int durationSecs, string configId, string filterId, string requirementId,
        Action? onSuccess = null, Action? onFailure = null);

    /// <summary>So many events, one after another without a gap.</summary>
    void DebugScheduleEvents(int count, int durationSecs, string configId, string filterId, string requirementId,
        Action? onSuccess = null, Action? onFailure = null);

    void DebugEndAllInstances(Action? onSuccess = null, Action? onFailure = null);
}
