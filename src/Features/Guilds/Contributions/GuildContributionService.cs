/*
 * Passes deeds on to the listeners of OnContribution, but drops them without a guild or below 1,
 * so reporters may send a difference of 0.
 */
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

public sealed class GuildContributionService(IGuildService guilds, IDataHandler saves) : IGuildContributionService
{
    public event Action<GuildTriggerType, long>? OnContribution;

    public void ReportContribution(GuildTriggerType type, long amount)
    {
        // What another device's save brings in has counted there.
        if (amount >= 1 && !saves.IsFilling && guilds.HasGuild()) OnContribution?.Invoke(type, amount);
    }
}
