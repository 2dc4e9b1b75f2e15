/*
 * Holds what is known of the player's guild in two forms: a short IUserGuildInfo that survives a
 * restart, and a full handler that exists only after the server has spoken. The constructor fills
 * the short one from the backup, and RefreshGuild then replaces both and saves the short one
 * again.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Storage;
using Newtonsoft.Json;

namespace Brimvale.Features.Guilds;

/// <summary>Knows the player's guild, and from the start of the game on at least its name and emblem.</summary>
public interface IGuildCachedDataHandler
{
    /// <summary>None until the server has told of the guild.</summary>
    IPlayerGuildHandler? GetPlayerGuildHandler();

    /// <summary>
    /// Without a guild its texts are empty, not null, and GuildService.HasGuild relies on the empty
    /// ID.
    /// </summary>
    IUserGuildInfo GetUserGuildInfo();
    void RefreshGuild(ITolvatGuild? guild);
}

public sealed class GuildCachedDataHandler : IGuildCachedDataHandler
{
    readonly IStoredSettings _settings;
    readonly Container _container;
    PlayerGuildHandler? _playerGuildHandler;
    UserGuildInfo _userGuildInfo;

    public GuildCachedDataHandler(IStoredSettings settings, Container container, IUserGuildInfoProvider backup)
    {
        (_settings, _container) = (settings, container);
        var info = backup.GetUserGuildInfo();
        _userGuildInfo = new(info.GetID(), info.GetName(), info.GetMainIconID(), info.GetBackgroundIconID());
    }

    /// <summary>
    /// A handler made for no guild has a null ID and is hidden, so callers need only check for
    /// null.
    /// </summary>
    public IPlayerGuildHandler? GetPlayerGuildHandler() => _playerGuildHandler?.GetID() == null ? null : _playerGuildHandler;
    public IUserGuildInfo GetUserGuildInfo() => _userGuildInfo;

    public void RefreshGuild(ITolvatGuild? guild)
    {
        var info = guild?.GetDetails().GetGuildInfo();
        _userGuildInfo = new(guild?.GetID() ?? "", info?.GetName() ?? "", info?.GetMainIconID() ?? "", info?.GetBackgroundIconID() ?? "");
        _settings.SetString(UserGuildInfo.GUILD_BACKUP_PREF, JsonConvert.SerializeObject(_userGuildInfo));

        // Read before the handler is replaced, since the new one is told which guild came before
        // it.
        var previous = _playerGuildHandler?.GetID();
        _playerGuildHandler = _container.Create<PlayerGuildHandler>();
        _playerGuildHandler.Init(guild, previous);
    }
}
