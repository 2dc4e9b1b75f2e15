using BackendHttp;

namespace Brimvale.Common.Guild;

public enum GuildLastViewEnum { GUILD_SEARCH, GUILD_EFFORT, CHAT_MESSAGE }

/// <summary>A guild that the player is no longer in.</summary>
/// <param name="WasRemoved">Its leaders wanted it so.</param>
public sealed record GuildFarewell(string Guild, bool WasRemoved);

/// <summary>The guild that the player belongs to, if any.</summary>
public interface IGuildService
{
    /// <summary>After every answer of the server about the player's guild, also one that changed nothing.</summary>
    event Action? OnGuildChanged;

    /// <summary>The player's level has opened the guilds.</summary>
    bool FeatureIsUnlocked { get; }

    bool ButtonIsUnlocked { get; }

    /// <summary>The level that a locked button speaks of.</summary>
    int FeaturedPlayerLevel { get; }

    /// <summary>Asks the server for the player's guild, and calls one of the two.</summary>
    void FetchGuildData(Action? onSuccess, Action? onFailure, bool displayError);

    /// <summary>Joins an open guild, and applies to one that chooses its members.</summary>
    void JoinGuild(string guildID, bool autoJoin, Action? onSuccess, Action? onFailure);

    void AutoJoinGuild(Action? onSuccess, Action? onFailure);

    /// <summary>The caller takes the diamonds on success.</summary>
    void CreateGuild(string name, string description, string logoBackgroundID, string logoIconID, GuildJoiningPolicy policy, int minLevel,
        Action? onSuccess, Action? onFailure);

    void LeaveGuild(Action? onSuccess, Action? onFailure);

    /// <summary>True from the start of the game on, before the server has answered.</summary>
    bool HasGuild();

    /// <summary>The player is no longer in their guild, without having left it on this device. Says so once.</summary>
    GuildFarewell? TakeFarewell();

    /// <summary>With empty words outside a guild.</summary>
    IUserGuildInfo GetUserGuildInfo();

    /// <summary>None until the player's guild has been loaded.</summary>
    IPlayerGuildHandler? GetPlayerGuildHandler();

    IGuildConfig GetConfig();
    IGuildConstants GetConstants();

    bool GetOnboardingSeen();
    void SetOnboardingSeen(bool seen);

    /// <summary>When the player last looked at that screen, in local time; the smallest date if never.</summary>
    DateTime GetLastView(GuildLastViewEnum screen);

    void SetLastViewAsNow(GuildLastViewEnum screen);

    /// <summary>For the play log.</summary>
    void TriggerMainButtonClicked(bool locked);
}

/// <summary>Which guild a player is in.</summary>
public interface IUserGuildInfo
{
    string GetID();
    string GetName();
    string GetMainIconID();
    string GetBackgroundIconID();
}
