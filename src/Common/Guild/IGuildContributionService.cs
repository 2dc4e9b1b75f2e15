namespace Brimvale.Common.Guild;

/// <summary>The one path by which what the player does reaches the guild's quests and achievements.</summary>
public interface IGuildContributionService
{
    event Action<GuildTriggerType, long>? OnContribution;

    /// <summary>Dropped for a player without a guild, and for an amount below 1.</summary>
    void ReportContribution(GuildTriggerType type, long amount);
}
