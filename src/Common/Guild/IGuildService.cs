using BackendHttp;

namespace Brimvale.Common.Guild;

public enum GuildLastViewEnum { GUILD_SEARCH, GUILD_EFFORT, CHAT_MESSAGE }

/// <summary>The guild that the player belongs to, if any.</summary>
public interface IGuildService
{
    event Action? OnGuildChanged;

    bool HasGuild();

    /// <summary>When the player last looked at that screen; the smallest date if never.</summary>
    DateTime GetLastView(GuildLastViewEnum screen);

    /// <summary>None until the player's guild has been loaded.</summary>
    IPlayerGuildHandler? GetPlayerGuildHandler();

    IUserGuildInfo? GetUserGuildInfo();

    /// <summary>Asks the server for the player's guild, and calls one of the two.</summary>
    void FetchGuildData(Action? onSuccess, Action? onFailure, bool displayError);
}

/// <summary>Which guild a player is in.</summary>
public interface IUserGuildInfo
{
    string GetID();
    string GetName();
    string GetMainIconID();
    string GetBackgroundIconID();
}

public interface IGuildDetails
{
    IGuildInfo GetGuildInfo();
    IGuildJoiningSettings GetJoiningSettings();
    long GetScore();
    int GetMembersCount();
}

public interface IGuildJoiningSettings
{
    GuildJoiningPolicy GetJoiningPolicy();
}
