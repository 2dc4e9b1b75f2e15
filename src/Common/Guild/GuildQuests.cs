/*
 * Holds the guild quests as the game server reports them, and the results of syncing, changing and
 * ending them. Every result brings the event's status and a quest list along with its outcome.
 * Each operation has its own outcome enum, so a caller handles just the cases that can occur
 * there.
 */
using Brimvale.Common.Localization;

namespace Brimvale.Common.Guild;

/// <summary>
/// Incomplete is 0 and so the default value.
/// </summary>
public enum GuildQuestState { Incomplete, Completed, Claimed }

public enum GuildQuestEventStatus { Disabled, Ongoing, Finished }

public enum GuildQuestSyncOutcome { Ok, StaleInstance }

public enum GuildQuestMutationOutcome { Ok, StaleInstance, EventOver, Unrecoverable }

public enum GuildQuestEndOutcome { Ok, StaleInstance, Unrecoverable }

public readonly record struct GuildQuestDisplayInfo(GuildTriggerType TriggerType, StringWithTranslation Description);

/// <summary>One quest as the game server reports it; the requirement is missing when this build does not know it.</summary>
public sealed record GuildQuestInfo(string QuestId, GuildTriggerType? Requirement, long Progress, long Target, long XpReward,
    long TokenReward, GuildQuestState State);

public sealed record GuildQuestTimingInfo(long StartTime, long EndTime);

/// <summary>
/// Check TimingData for null before reading the times. Two results with the same quests are still
/// unequal, because records compare lists by reference.
/// </summary>
public sealed record GuildQuestSyncResult(GuildQuestEventStatus EventStatus, GuildQuestTimingInfo? TimingData, List<GuildQuestInfo> Quests,
    GuildQuestSyncOutcome Outcome);

public sealed record GuildQuestMutationResult(bool Success, GuildQuestEventStatus EventStatus, GuildQuestTimingInfo? TimingData,
    List<GuildQuestInfo> Quests, GuildQuestMutationOutcome Outcome);

public sealed record GuildQuestEndResult(bool Success, GuildQuestEventStatus EventStatus, List<GuildQuestInfo> Quests,
    GuildQuestEndOutcome Outcome);
