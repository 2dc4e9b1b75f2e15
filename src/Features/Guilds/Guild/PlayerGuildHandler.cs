/*
 * Keeps the player's current guild and points the guild services at it. Init comes first: it
 * stores the guild, hands its id, or null, to the services and then fetches. A change of guild
 * runs FetchServices, while news of the same guild refreshes only the feed. The other queries read
 * the stored guild, and those that go through GetGuild need one to be there; GetID answers null
 * without one.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Players;

namespace Brimvale.Features.Guilds;

public sealed class PlayerGuildHandler(IGuildService guildService, IGuildEffortService guildEffortService,
    IGuildFeedService guildFeedService, IGuildProgressionService guildProgressionService, IGuildBossRaidService guildBossRaidService,
    IUserInfoService userInfoService, IGuildBackendService guildBackendService) : IPlayerGuildHandler
{
    readonly GuildManagementHandler _guildManagementHandler = new(guildService, guildBackendService);
    ITolvatGuild? _guild;

    /// <summary>Once, right after it was made.</summary>
    public void Init(ITolvatGuild? guild, string? previousGuildID)
    {
        _guild = guild;
        var id = GetID();
        guildEffortService.SetGuildID(id);
        _guildManagementHandler.SetGuildID(id);
        guildFeedService.SetGuildID(id);
        // News of the same guild must not turn the look away from another's open hall.
        if (guild == null || id != previousGuildID) guildProgressionService.SetGuildID(id);
        // Having no guild must still pass null to the services above, so this return comes only
        // after those calls.
        if (guild == null) return;
        if (id != previousGuildID) FetchServices();
        else guildFeedService.FetchFeed(displayError: false);
    }

    public void FetchServices()
    {
        guildFeedService.FetchFeed(displayError: false);
        guildEffortService.Fetch();
        guildProgressionService.Fetch(null, null, persistCache: true);
        guildBossRaidService.Fetch(null, null, displayErrors: false);
    }

    public ITolvatGuild GetGuild() => _guild!;
    public IGuildManagementHandler GetManagementHandler() => _guildManagementHandler;
    public string? GetID() => _guild?.GetID();
    public IGuildDetails GetGuildDetails() => GetGuild().GetDetails();

    public IGuildAvatarDefinition GetGuildAvatarIconDefinition()
    {
        var info = GetGuildDetails().GetGuildInfo();
        return guildService.GetConfig().FindAvatarDefinition(info.GetMainIconID(), info.GetBackgroundIconID());
    }

    public bool IsFull() => GetGuild().GetMembers().Count >= GetGuildDetails().GetGuildInfo().GetCapacity();
    /// <summary>
    /// Null when the player is not among the members, and then both leader checks below are false.
    /// </summary>
    public IGuildMember? GetPlayer() => GetMember(userInfoService.GetPlayerUserInfo().UserID);
    public bool PlayerIsLeader() => GetPlayer()?.GetRole() == GuildRoleEnum.Leader;
    public bool PlayerIsCoLeader() => GetPlayer()?.GetRole() == GuildRoleEnum.CoLeader;

    /// <summary>
    /// The first match wins, so the order of GetMembers decides. TolvatGuild puts higher levels
    /// first within a role, so of two co-leaders at levels 12 and 30 the one at 30 is chosen. Null
    /// when nobody but a leader is left.
    /// </summary>
    public IGuildMember? FindNextLeader() =>
        GetGuild().GetMembers().Find(member => member.GetRole() == GuildRoleEnum.CoLeader)
        ?? GetGuild().GetMembers().Find(member => member.GetRole() != GuildRoleEnum.Leader);

    public IGuildMember? GetMember(string id) =>
        GetGuild().GetMembers().Find(member => member.GetProfile().GetUserInfo().UserID == id);
}
