using Brimvale.Common.Localization;

namespace Brimvale.Common.Guild;

/// <summary>The texts and pictures of a guild achievement.</summary>
public readonly record struct GuildAchievementConfigEntry(string AchievementId, GuildTriggerType TriggerType,
    StringWithTranslation DisplayName, StringWithTranslation ShortName, StringWithTranslation Description,
    List<Template>? TierIconPrefabs = null)
{
    /// <summary>A tier outside the list takes the icon of its nearest end.</summary>
    public Template? ResolveIconPrefab(int tierIndex) =>
        TierIconPrefabs is { Count: > 0 } icons ? icons[Math.Clamp(tierIndex, 0, icons.Count - 1)] : null;
}

/// <summary>How far a guild has come with one achievement.</summary>
public interface IGuildAchievementInfo
{
    string AchievementId { get; }
    long Progress { get; }
    IReadOnlyList<IGuildAchievementTierInfo> Tiers { get; }
}

public enum GuildAchievementTierStatus { Locked, Completed, Claimable, Claimed }

public interface IGuildAchievementTierInfo
{
    int TierIndex { get; }
    GuildAchievementTierStatus Status { get; }
}

public sealed record GuildAchievementMutationResult(bool Success, IReadOnlyList<IGuildAchievementInfo> Achievements);

/// <summary>The game server's thresholds and rewards, by achievement identifier.</summary>
public sealed record GuildAchievementConfigsResult(IReadOnlyDictionary<string, GuildAchievementServerConfig> Achievements);

public sealed record GuildAchievementServerConfig(IReadOnlyList<GuildAchievementTierServerConfig> Tiers);

public sealed record GuildAchievementTierServerConfig(long Threshold, long XpReward, long CoinReward);
