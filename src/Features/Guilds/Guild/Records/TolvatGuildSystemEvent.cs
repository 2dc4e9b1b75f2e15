/*
 * Wraps a page of guild events from the server, with the user, the admin and any role change that
 * each one carries. The list builds its events once, and every event resolves its two people
 * through the user service at construction. The id and name getters fall back to empty strings,
 * while the getters for whole objects answer null.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Players;

namespace Brimvale.Features.Guilds;

public sealed class TolvatGuildSystemEvent(GuildSystemEvent happening, IUserInfoService users) : IGuildSystemEvent
{
    /// <summary>
    /// Unlike in TolvatGuildMember, no blank profile is put in for a missing one, so readers must
    /// expect null for the user and for the admin.
    /// </summary>
    readonly IRankedUserInfo? _user = users.CreateRankedUserInfo(happening.User);
    readonly IRankedUserInfo? _admin = users.CreateRankedUserInfo(happening.Admin);
    /// <summary>
    /// Null unless the server sent role details, so check this before reading the roles.
    /// </summary>
    readonly TolvatGuildRoleChangeDetails? _roles = happening.RoleChangeDetails is { } roles ? new(roles) : null;

    public IGuildRoleChangeDetails? GetRoleChangeDetails() => _roles;
    public string GetID() => happening.Id ?? "";
    public GuildSystemEventType GetEventType() => happening.Type;
    public string GetUserID() => _user?.GetUserInfo().UserID ?? "";
    public string GetAdminID() => _admin?.GetUserInfo().UserID ?? "";
    public string GetUserDisplayName() => _user?.GetUserInfo().Name ?? "";
    public string GetAdminDisplayName() => _admin?.GetUserInfo().Name ?? "";
    public long GetCreatedUnix() => happening.CreatedUnix;
    public IRankedUserInfo? GetUserInfo() => _user;
    public IRankedUserInfo? GetAdminInfo() => _admin;
}

/// <summary>
/// Roles stay the server's text here; they are not parsed into GuildRoleEnum as a member's role is.
/// </summary>
public sealed class TolvatGuildRoleChangeDetails(GuildRoleChangeDetails roles) : IGuildRoleChangeDetails
{
    public string GetPreviousRole() => roles.PreviousRole ?? "";
    public string GetNewRole() => roles.NewRole ?? "";
}

public sealed class TolvatGuildSystemEventList(GuildSystemEventList page, IUserInfoService users) : IGuildSystemEventList
{
    readonly List<IGuildSystemEvent> _events = [.. (page.Events ?? []).Select(happening => new TolvatGuildSystemEvent(happening, users))];

    public List<IGuildSystemEvent> GetEvents() => _events;
}
