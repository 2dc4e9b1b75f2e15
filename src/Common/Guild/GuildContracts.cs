using Brimvale.Common.Players;

namespace Brimvale.Common.Guild;

public enum GuildRoleEnum { Leader, CoLeader, Member }

/// <summary>A guild, the player's own or another.</summary>
public interface ITolvatGuild
{
    IGuildDetails GetDetails();
    List<IGuildMember> GetMembers();
}

public interface IGuildMember
{
    IRankedUserInfo GetProfile();
    GuildRoleEnum GetRole();
}

/// <summary>A player's wish to join a guild.</summary>
public interface IGuildJoinRequest;

/// <summary>The player's own guild and what they may do in it.</summary>
public interface IPlayerGuildHandler
{
    ITolvatGuild GetGuild();
    IGuildDetails GetGuildDetails();
    IGuildMember GetPlayer();
    bool PlayerIsLeader();
    bool PlayerIsCoLeader();
}

/// <summary>How far a guild has come with one achievement.</summary>
public interface IGuildAchievementInfo
{
    string AchievementId { get; }
    long Progress { get; }
}
