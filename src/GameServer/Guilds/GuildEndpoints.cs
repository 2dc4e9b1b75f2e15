/*
 * Handles membership of guilds: founding and changing them, joining, applications, roles, kicks
 * and leaving. Each handler runs inside guilds.Visit and mostly goes the same way: it works out a
 * status from the untouched state, acts only on success, and then shows the guild as it stands
 * afterwards. Two ways lead into an existing guild: Ask, which joins an open one at once or leaves
 * an application, and Accept, with which a manager takes up such an application. Kick and Reject
 * set a temporary bar that Ask respects later. AutoJoin goes through Ask, so the same limits hold
 * for it.
 */
using static BackendHttp.GuildJoiningPolicy;

namespace Brimvale.GameServer;

/// <summary>Founding, joining, managing and leaving. A refusal is an ordinary answer; the first reason that applies is given.</summary>
sealed class GuildEndpoints(Guilds guilds)
{
    const string Route = "POST /v2/guild/";
    /// <summary>
    /// The first caps the level a game reports for its player, the second the level a guild may
    /// demand of those who join.
    /// </summary>
    const int HighestLevel = 999, HighestMinLevel = 100;

    public void Map(Api api)
    {
        api.ForVisitors(Route + "config/get", request => guilds.Visit(
            request.UserId, visit => new GuildGetConfigResp { Constants = visit.Limits.Constants }));
        api.ForVisitors(Route + "sync", request => Sync(request.UserId, request.Body<GuildSyncReq>()));
        api.ForVisitors(Route + "create", request => Create(request.UserId, request.Body<GuildCreateReq>()));
        api.ForVisitors(Route + "update", request => Update(request.UserId, request.Body<GuildUpdateReq>()));
        api.ForVisitors(Route + "leave", request => Leave(request.UserId, request.Body<GuildLeaveReq>().GuildId));
        api.ForVisitors(Route + "player/kick", request => Kick(request.UserId, request.Body<GuildKickPlayerReq>()));
        api.ForVisitors(Route + "player/role", request => ChangeRole(request.UserId, request.Body<GuildUpdatePlayerRoleReq>()));
        api.ForVisitors(Route + "auto_join", request => AutoJoin(request.UserId));
        api.ForVisitors(Route + "join_request/send", request => Ask(request.UserId, request.Body<GuildSendJoinRequestReq>().GuildId));
        api.ForVisitors(
            Route + "join_request/cancel", request => Cancel(request.UserId, request.Body<GuildCancelJoinRequestReq>().GuildId));
        api.ForVisitors(Route + "join_request/accept", request => Accept(request.UserId, request.Body<GuildAcceptJoinRequestReq>()));
        api.ForVisitors(Route + "join_request/reject", request => Reject(request.UserId, request.Body<GuildRejectJoinRequestReq>()));
        api.ForVisitors(Route + "join_requests", request => Applications(request.UserId, request.Body<GuildGetJoinRequestsReq>().GuildId));
        api.ForVisitors(Route + "user_join_requests", request => guilds.Visit(
            request.UserId, visit => new GuildGetUserJoinRequestsResp { PendingJoinRequestGuilds = visit.SummarizeMyApplications() }));
    }

    GuildSyncResp Sync(string userId, GuildSyncReq wish) => guilds.Visit(userId, visit =>
    {
        // The level comes from the game and is brought into range, not refused: 0 becomes 1 and
        // 5000 becomes 999. Without progress in the request the stored level stays. Ask compares
        // it with the guild's MinLevel.
        if (wish.Progress?.Tolvat is { } progress) visit.Me.Level = Math.Clamp(progress.Level, 1, HighestLevel);
        // Done before the answer is built, so that the guild shown already has its new leader.
        visit.ReplaceAbsentLeader();
        return new GuildSyncResp { Guild = visit.Show(visit.Home), WasRemoved = visit.Me.WasRemoved };
    }, mostlyReads: true);

    GuildCreateResp Create(string userId, GuildCreateReq wish) => guilds.Visit(userId, visit =>
    {
        // The cleaned texts are both checked and stored, so the lengths are measured on what
        // players will see.
        var (name, motto) = (ShownWords.Clean(wish.Name), ShownWords.Clean(wish.Description));
        var fault = FaultOf(name, motto);
        // IsValid lets a rude name pass, which is why rudeness can have its own status further
        // down. A caller who has used up the day's foundings gets the plain FAILURE, even if the
        // name is rude as well.
        var status = visit.Home != null ? GuildCreateStatus.FAILURE_ALREADY_IN_ANOTHER_GUILD
            : !IsValid(fault, motto, wish.Logo, wish.JoiningSettings) || visit.Today.Foundings >= visit.Limits.FoundingsADay
                ? GuildCreateStatus.FAILURE
            : fault == NameFault.Rude ? GuildCreateStatus.FAILURE_CONTAINS_PROFANITY
            : GuildCreateStatus.SUCCESS;
        if (status == GuildCreateStatus.SUCCESS)
        {
            // Counted only on success, so refused attempts do not use up the day's foundings.
            visit.Today.Foundings++;
            var guild = visit.Found();
            guild.ClaimKey = GuildVisit.CleanKey(wish.ClaimKey);
            Write(guild, name, motto, wish.Logo, wish.CountryCode, wish.JoiningSettings);
        }
        return new GuildCreateResp { Status = status, Guild = visit.Show(visit.Home) };
    });

    GuildUpdateResp Update(string userId, GuildUpdateReq wish) => guilds.Visit(userId, visit =>
    {
        var (name, motto) = (ShownWords.Clean(wish.Name), ShownWords.Clean(wish.Description));
        var fault = FaultOf(name, motto);
        // Null if the caller may not manage the guild with this id; the first branch below turns
        // that into FAILURE_NOT_ALLOWED.
        var guild = visit.HomeIfManaged(wish.GuildId);
        var status = guild == null ? GuildUpdateStatus.FAILURE_NOT_ALLOWED
            : !IsValid(fault, motto, wish.Logo, wish.JoiningSettings) ? GuildUpdateStatus.FAILURE
            : fault == NameFault.Rude ? GuildUpdateStatus.FAILURE_CONTAINS_PROFANITY
            : GuildUpdateStatus.SUCCESS;
        if (status == GuildUpdateStatus.SUCCESS)
        {
            Write(guild!, name, motto, wish.Logo, wish.CountryCode, wish.JoiningSettings);
            // Must follow Write, since it looks at the new policy. Applications make sense only
            // while the guild takes requests, so a change to open or closed drops those still
            // pending.
            if (guild!.Policy != JOIN_REQUEST_ONLY) visit.ApplicationsTo(guild).ForEach(visit.Untie);
        }
        return new GuildUpdateResp { Status = status, Guild = visit.Show(visit.Home) };
    });

    GuildLeaveResp Leave(string userId, string? guildId) => guilds.Visit(userId, visit =>
    {
        // Refuses only when the caller is in a different guild from the one named. Someone in no
        // guild gets SUCCESS, so a repeated request does not fail.
        if (visit.Home is { } home && home.Id != guildId) return new GuildLeaveResp { Status = GuildLeaveStatus.FAILURE };
        visit.Leave(visit.Me);
        return new GuildLeaveResp { Status = GuildLeaveStatus.SUCCESS };
    });

    GuildKickPlayerResp Kick(string userId, GuildKickPlayerReq wish) => guilds.Visit(userId, visit =>
    {
        var guild = visit.HomeIfManaged(wish.GuildId);
        var member = guild == null ? null : visit.MembersOf(guild).Find(member => member.UserId == wish.UserId);
        // A smaller rank number stands higher. The caller needs a strictly smaller one than the
        // member, which also rules out kicking an equal or oneself.
        var status = guild == null ? GuildKickPlayerStatus.FAILURE_NOT_ALLOWED
            : member == null ? GuildKickPlayerStatus.FAILURE
            : GuildRole.RankOf(visit.Me.Role) >= GuildRole.RankOf(member.Role) ? GuildKickPlayerStatus.FAILURE_NOT_ALLOWED
            : GuildKickPlayerStatus.SUCCESS;
        if (status == GuildKickPlayerStatus.SUCCESS)
        {
            visit.Leave(member!, GuildSystemEventType.KICK, visit.Me);
            // Keeps the kicked player from coming straight back: Ask refuses while BarredSeconds
            // is above 0.
            visit.Bar(guild!, member!.UserId, visit.Limits.Constants.KickTempBanSecs);
        }
        return new GuildKickPlayerResp { Status = status, Guild = visit.Show(visit.Home) };
    });

    GuildUpdatePlayerRoleResp ChangeRole(string userId, GuildUpdatePlayerRoleReq wish) => guilds.Visit(userId, visit =>
    {
        var status = ChangeRole(visit, visit.HomeIf(wish.GuildId), wish.UserId, wish.Role);
        return new GuildUpdatePlayerRoleResp { Status = status, Guild = visit.Show(visit.Home) };
    });

    /// <summary>
    /// Only the leader gives roles, apart from the repeated wish answered first. The caller's own
    /// role can change just by handing the lead to another member, so the leader cannot step down
    /// without a successor.
    /// </summary>
    static GuildUpdatePlayerRoleStatus ChangeRole(GuildVisit visit, StoredGuild? guild, string? userId, string? role)
    {
        var me = visit.Me;
        // A game that handed the lead over asks next for what the old leader has already become.
        if (guild != null && userId == me.UserId && role == me.Role) return GuildUpdatePlayerRoleStatus.SUCCESS;
        if (guild == null || me.Role != GuildRole.Leader) return GuildUpdatePlayerRoleStatus.FAILURE_NOT_ALLOWED;
        var member = visit.MembersOf(guild).Find(member => member.UserId == userId);
        // RankOf gives a negative number for a role it does not know, null included, so such a
        // role is refused before it is stored.
        if (member == null || GuildRole.RankOf(role) < 0) return GuildUpdatePlayerRoleStatus.FAILURE;
        if (member == me) return GuildUpdatePlayerRoleStatus.FAILURE_NOT_ALLOWED;
        // A role the member already has is a success, but GiveRole is not called for it again.
        if (member.Role == role) return GuildUpdatePlayerRoleStatus.SUCCESS;

        visit.GiveRole(guild, member, role!, admin: me);
        // Keeps the guild at one leader. It has to come after GiveRole, which is handed the caller
        // as the admin of the change.
        if (role == GuildRole.Leader) me.Role = GuildRole.CoLeader;
        return GuildUpdatePlayerRoleStatus.SUCCESS;
    }

    // The guild in the answer is the one asked for, so that its screen can follow.
    GuildSendJoinRequestResp Ask(string userId, string? guildId) => guilds.Visit(userId, visit =>
    {
        var guild = visit.FindGuild(guildId);
        return new GuildSendJoinRequestResp { Status = Ask(visit, guild), Guild = visit.Show(guild) };
    });

    /// <summary>
    /// Shared by the request to join and AutoJoin. Being in the guild already, or having applied to
    /// it, is answered with success before any limit is tested, so a repeat neither fails nor
    /// counts again. Nothing is changed until all the checks have passed.
    /// </summary>
    static GuildSendJoinRequestStatus Ask(GuildVisit visit, StoredGuild? guild)
    {
        if (guild == null) return GuildSendJoinRequestStatus.FAILURE;
        if (visit.Home == guild) return GuildSendJoinRequestStatus.SUCCESS;
        if (visit.Home != null) return GuildSendJoinRequestStatus.FAILURE_ALREADY_IN_ANOTHER_GUILD;
        var mine = visit.MyApplications();
        if (mine.Exists(tie => tie.GuildId == guild.Id)) return GuildSendJoinRequestStatus.SUCCESS;
        if (visit.BarredSeconds(guild.Id) > 0) return GuildSendJoinRequestStatus.FAILURE_PLAYER_BANNED;
        if (guild.Policy == CLOSED) return GuildSendJoinRequestStatus.FAILURE_GUILD_CLOSED;
        if (visit.Me.Level < guild.MinLevel) return GuildSendJoinRequestStatus.FAILURE_PLAYER_DOES_NOT_MEET_REQUIREMENTS;
        if (IsFull(visit, guild)) return GuildSendJoinRequestStatus.FAILURE_GUILD_FULL;
        // These two limits concern waiting applications, one for the player and one for the guild.
        // Joining an open guild leaves none behind, so it skips them.
        if (guild.Policy == JOIN_REQUEST_ONLY)
        {
            if (mine.Count >= visit.Limits.Constants.MaxPlayerJoinRequests)
                return GuildSendJoinRequestStatus.FAILURE_PLAYER_HAS_TOO_MANY_PENDING_REQUESTS;
            if (visit.ApplicationsTo(guild).Count >= visit.Limits.ApplicationsForAGuild)
                return GuildSendJoinRequestStatus.FAILURE_GUILD_HAS_TOO_MANY_JOIN_REQUESTS;
        }
        // Joins and applications share this daily count, so an application uses it up even if it
        // is rejected or cancelled later.
        if (visit.Today.Joinings >= visit.Limits.JoinsADay) return GuildSendJoinRequestStatus.FAILURE;

        visit.Today.Joinings++;
        // CLOSED was refused above, so what is not OPEN here takes requests.
        if (guild.Policy == OPEN) visit.Join(visit.Me, guild);
        else visit.Apply(guild);
        return GuildSendJoinRequestStatus.SUCCESS;
    }

    GuildAutoJoinResp AutoJoin(string userId) => guilds.Visit(userId, visit =>
    {
        // Only open guilds qualify, since an application would not put the player into a guild at
        // once. Awake must be above 0, which passes over guilds with nobody counted there.
        var first = visit.Suggestions().Find(guild => guild.Policy == OPEN && guild.Awake > 0 && visit.WouldTakeMe(guild));
        // Ask tests everything again and does the joining. It can still refuse a suggested guild,
        // for instance when the day's joins are used up, and that becomes FAILURE without trying
        // the next suggestion.
        var status = visit.Home != null ? GuildAutoJoinStatus.FAILURE_ALREADY_IN_GUILD
            : first == null ? GuildAutoJoinStatus.FAILURE_NO_SUITABLE_GUILD_FOUND
            : Ask(visit, visit.FindGuild(first.Id)) == GuildSendJoinRequestStatus.SUCCESS ? GuildAutoJoinStatus.SUCCESS
            : GuildAutoJoinStatus.FAILURE;
        return new GuildAutoJoinResp { Status = status, Guild = visit.Show(visit.Home) };
    });

    GuildCancelJoinRequestResp Cancel(string userId, string? guildId) => guilds.Visit(userId, visit =>
    {
        // FindAll makes a new list, so Untie cannot disturb the loop. If there is no such
        // application, nothing happens and the answer is still SUCCESS.
        visit.MyApplications().FindAll(tie => tie.GuildId == guildId).ForEach(visit.Untie);
        return new GuildCancelJoinRequestResp
        {
            Status = GuildCancelJoinRequestStatus.SUCCESS,
            PendingRequests = visit.SummarizeMyApplications(),
        };
    });

    GuildGetJoinRequestsResp Applications(string userId, string? guildId) => guilds.Visit(userId, visit =>
    {
        var guild = visit.HomeIfManaged(guildId);
        return new GuildGetJoinRequestsResp
        {
            Status = guild == null ? GuildGetJoinRequestsStatus.FAILURE_NOT_ALLOWED : GuildGetJoinRequestsStatus.SUCCESS,
            Requests = visit.ShowApplications(guild),
        };
    });

    GuildAcceptJoinRequestResp Accept(string userId, GuildAcceptJoinRequestReq wish) => guilds.Visit(userId, visit =>
    {
        var guild = visit.HomeIfManaged(wish.GuildId);
        // Membership is tested before the application, so accepting somebody twice reports
        // ALREADY_IN_ANOTHER_GUILD, even if the guild is this one. The application is required: a
        // manager cannot bring in a player who never asked.
        var status = guild == null ? GuildAcceptJoinRequestStatus.FAILURE_NOT_ALLOWED
            : visit.Player(wish.UserId ?? "").GuildId != "" ? GuildAcceptJoinRequestStatus.FAILURE_ALREADY_IN_ANOTHER_GUILD
            : !visit.ApplicationsTo(guild).Exists(tie => tie.UserId == wish.UserId) ? GuildAcceptJoinRequestStatus.FAILURE
            : IsFull(visit, guild) ? GuildAcceptJoinRequestStatus.FAILURE_GUILD_FULL
            : GuildAcceptJoinRequestStatus.SUCCESS;
        if (status == GuildAcceptJoinRequestStatus.SUCCESS) visit.Join(visit.Player(wish.UserId!), guild!);
        return new GuildAcceptJoinRequestResp
        {
            Status = status,
            Guild = visit.Show(visit.Home),
            Requests = visit.ShowApplications(visit.Home),
        };
    });

    GuildRejectJoinRequestResp Reject(string userId, GuildRejectJoinRequestReq wish) => guilds.Visit(userId, visit =>
    {
        var guild = visit.HomeIfManaged(wish.GuildId);
        // Searched only among the applications to the caller's own guild, so a manager cannot
        // reject those of another.
        var application = guild == null ? null : visit.ApplicationsTo(guild).Find(tie => tie.UserId == wish.UserId);
        if (application != null)
        {
            visit.Untie(application);
            // The bar stops the player from applying again at once; its length is a separate limit
            // from that for a kick.
            visit.Bar(guild!, application.UserId, visit.Limits.Constants.JoinReqRejectionTempBanSecs);
        }
        return new GuildRejectJoinRequestResp
        {
            Status = guild == null ? GuildRejectJoinRequestStatus.FAILURE_NOT_ALLOWED
                : application == null ? GuildRejectJoinRequestStatus.FAILURE
                : GuildRejectJoinRequestStatus.SUCCESS,
            Guild = visit.Show(visit.Home),
            Requests = visit.ShowApplications(visit.Home),
        };
    });

    /// <summary>
    /// A guild with exactly MaxMembers is full, so one more member is let in only below that
    /// number.
    /// </summary>
    static bool IsFull(GuildVisit visit, StoredGuild guild) => visit.MembersOf(guild).Count >= visit.Limits.Constants.MaxMembers;

    /// <summary>
    /// Call it only after IsValid has agreed: the logo is taken as not null, and MinLevel is cast
    /// to int on the strength of its range check. Missing settings mean an open guild with no level
    /// demanded.
    /// </summary>
    static void Write(StoredGuild guild, string name, string motto, string? logo, string? country, GuildJoiningSettings? settings)
    {
        (guild.Name, guild.Motto, guild.Logo, guild.Country) = (name, motto, logo!, GuildWords.Country(country));
        (guild.Policy, guild.MinLevel) = (settings?.Policy ?? OPEN, (int)(settings?.Requirements?.MinLevel ?? 0));
    }

    /// <summary>
    /// The "or" belongs to the pattern, so this reads as (None or Rude) and all the rest. Rude
    /// passes on purpose, for the callers to report it separately. Missing settings count as OPEN
    /// and level 0; a MinLevel of -1 or 101 fails.
    /// </summary>
    bool IsValid(NameFault fault, string motto, string? logo, GuildJoiningSettings? settings) =>
        fault is NameFault.None or NameFault.Rude && motto.Length <= guilds.Tables.Limits.Constants.MaxDescriptionLength
        && GuildWords.IsLogo(logo) && Enum.IsDefined(settings?.Policy ?? OPEN)
        && (settings?.Requirements?.MinLevel ?? 0) is >= 0 and <= HighestMinLevel;

    /// <summary>
    /// The rudeness test covers the motto too, so a rude motto is reported as a fault of the name.
    /// A motto over the length limit is not searched, since IsValid refuses it anyway.
    /// </summary>
    NameFault FaultOf(string name, string motto)
    {
        var (limits, words) = (guilds.Tables.Limits.Constants, guilds.Tables.BadWords);
        return PublicNames.FaultOf(
            name, limits.MinNameLength, limits.MaxNameLength,
            shown => words.OccursIn(shown) || motto.Length <= limits.MaxDescriptionLength && words.OccursIn(motto));
    }
}
