namespace Brimvale.Common.Guild;

/// <summary>The guild that the player belongs to, if any.</summary>
public interface IGuildService
{
    bool HasGuild();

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
    long GetScore();
    int GetMembersCount();
}
