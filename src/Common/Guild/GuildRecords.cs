using BackendHttp;
using Brimvale.Common.Players;

namespace Brimvale.Common.Guild;

public enum GuildRoleEnum { Leader, CoLeader, Member }

/// <summary>
/// A guild, the player's own or another. Like all records here it never changes: the server's next answer makes a new one.
/// </summary>
public interface ITolvatGuild
{
    IGuildDetails GetDetails();

    /// <summary>The leader first, then the co-leaders, then the members; each by level and last activity.</summary>
    List<IGuildMember> GetMembers();

    string GetID();

    /// <summary>With which it was founded. None if the game sent none.</summary>
    string? GetClaimKey();
}

/// <summary>A guild in a list, without its members.</summary>
public interface IGuildSummary
{
    IGuildDetails GetDetails();
    string GetID();
}

public interface IGuildWithRank
{
    IGuildSummary GetGuildSummary();
    int GetRank();
}

public interface IGuildDetails
{
    IGuildInfo GetGuildInfo();
    IGuildJoiningSettings GetJoiningSettings();
    IGuildPlayerBanData GetPlayerBanData();
    IGuildPlayerPendingJoinData GetPlayerPendingJoinData();

    /// <summary>The guild's whole experience.</summary>
    long GetScore();

    /// <summary>What the local player is to this guild.</summary>
    PlayerStatus GetPlayerStatus();

    int GetMembersCount();
    int GetMembersOnline();

    /// <summary>How many members played in the last days.</summary>
    int GetActivity();
}

/// <summary>What a guild says of itself. Name and description are players' words: show them as plain text.</summary>
public interface IGuildInfo
{
    string GetName();
    string GetDescription();
    string GetMainIconID();
    string GetBackgroundIconID();
    int GetCapacity();
    string GetCountryCode();
}

public interface IGuildMember
{
    IRankedUserInfo GetProfile();
    IGuildProgress GetProgress();
    int GetRank();
    GuildRoleEnum GetRole();

    /// <summary>In UTC.</summary>
    DateTime GetLastConnexion();

    bool IsOnline();
}

public interface IGuildProgress
{
    /// <summary>The player's level.</summary>
    int GetLevel();
}

public interface IGuildJoiningSettings
{
    IGuildJoiningRequirements GetRequirements();
    GuildJoiningPolicy GetJoiningPolicy();
}

public interface IGuildJoiningRequirements
{
    int GetMinLevel();
}

public interface IGuildPlayerBanData
{
    bool GetUserBanned();
    bool GetTempBan();
    int GetSecsUntilBanEnd();
}

public interface IGuildPlayerPendingJoinData
{
    /// <summary>The player has asked to join and waits for an answer.</summary>
    bool GetJoinReqSent();
}

/// <summary>A player's wish to join a guild.</summary>
public interface IGuildJoinRequest
{
    IRankedUserInfo GetProfile();
    IGuildProgress GetProgress();
    int GetSecondsSinceRequest();
}

/// <summary>Both are the server's words for a role; <see cref="GuildRoles"/> reads them.</summary>
public interface IGuildRoleChangeDetails
{
    string GetPreviousRole();
    string GetNewRole();
}

/// <summary>The server's limits.</summary>
public interface IGuildConstants
{
    int GetMaxMembers();
    int GetMaxPlayerJoinRequests();
    int GetMaxMessageLength();
    int GetMinNameLength();
    int GetMaxNameLength();
    int GetMaxDescriptionLength();
    int GetJoinReqRejectionTempBanSecs();
    int GetKickTempBanSecs();
    int GetJoinRequestExpirationSecs();
}
