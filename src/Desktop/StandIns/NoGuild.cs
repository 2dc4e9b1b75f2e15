using Brimvale.Common.Guild;

namespace Brimvale.Desktop.StandIns;

/// <summary>There are no guilds to belong to.</summary>
sealed class NoGuild : IGuildService
{
    public event Action? OnGuildChanged { add { } remove { } }

    public DateTime GetLastView(GuildLastViewEnum screen) => DateTime.MinValue;
    public void FetchGuildData(Action? onSuccess, Action? onFailure, bool displayError) => onSuccess?.Invoke();
    public bool HasGuild() => false;
    public IPlayerGuildHandler? GetPlayerGuildHandler() => null;
    public IUserGuildInfo? GetUserGuildInfo() => null;
}
