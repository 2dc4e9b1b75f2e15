/*
 * Wraps guild members and join requests from the server, pairing a profile made by the user
 * service with the player's progress. Both use TolvatGuildProgress, and TolvatGuild sorts its
 * members by the role, level and last connection given here.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Players;

namespace Brimvale.Features.Guilds;

public sealed class TolvatGuildMember(GuildMember member, IUserInfoService users) : IGuildMember
{
    /// <summary>
    /// An empty PlayerData stands in for a missing profile, and the ! relies on
    /// CreateRankedUserInfo answering non-null for it, since GetProfile promises a value.
    /// </summary>
    readonly IRankedUserInfo _profile = users.CreateRankedUserInfo(member.Profile ?? new PlayerData())!;
    readonly TolvatGuildProgress _progress = new(member.Progress);

    public IRankedUserInfo GetProfile() => _profile;
    public IGuildProgress GetProgress() => _progress;
    public int GetRank() => member.Rank;
    public GuildRoleEnum GetRole() => GuildRoles.Parse(member.Role);
    /// <summary>
    /// A missing time becomes 1 January 1970, which sorts the member last among equals in role and
    /// level.
    /// </summary>
    public DateTime GetLastConnexion() => DateTime.UnixEpoch.AddSeconds(member.Profile?.LastActiveUnix ?? 0);
    public bool IsOnline() => member.Profile?.Online ?? false;
}

public sealed class TolvatGuildProgress(GuildProgress? progress) : IGuildProgress
{
    /// <summary>
    /// Level 0 if any step on the way to it is missing.
    /// </summary>
    public int GetLevel() => progress?.Tolvat?.Level ?? 0;
}

public sealed class TolvatGuildJoinRequest(GuildJoinRequest request, IUserInfoService users) : IGuildJoinRequest
{
    readonly IRankedUserInfo _profile = users.CreateRankedUserInfo(request.Profile ?? new PlayerData())!;
    readonly TolvatGuildProgress _progress = new(request.Progress);

    public IRankedUserInfo GetProfile() => _profile;
    public IGuildProgress GetProgress() => _progress;
    public int GetSecondsSinceRequest() => request.SecondsSinceRequest;
}
