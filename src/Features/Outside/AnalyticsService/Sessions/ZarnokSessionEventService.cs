namespace Brimvale.Features.Analytics;

/// <summary>Owns the reports that are made once for each start of the game.</summary>
public sealed class ZarnokSessionEventService(GuildSessionEvent.Factory guildStatus) : IDisposable
{
    readonly GuildSessionEvent _guildStatus = guildStatus.Create();

    public void Dispose() => _guildStatus.Dispose();
}
