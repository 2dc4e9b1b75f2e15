using Brimvale.Common.Guild;

namespace Brimvale.Desktop.StandIns;

/// <summary>There are no guilds to belong to.</summary>
sealed class NoGuild : IGuildService
{
    public bool HasGuild() => false;
    public IPlayerGuildHandler? GetPlayerGuildHandler() => null;
    public IUserGuildInfo? GetUserGuildInfo() => null;
}
