using Brimvale.Common.Guild;

namespace Brimvale.Desktop.StandIns;

/// <summary>Nobody is in a guild, so every contribution is dropped.</summary>
sealed class NoGuildContributions : IGuildContributionService
{
    public event Action<GuildTriggerType, long>? OnContribution { add { } remove { } }

    public void ReportContribution(GuildTriggerType type, long amount) { }
}
