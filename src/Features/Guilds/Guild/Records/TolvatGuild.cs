/*
 * Puts the server's guild answers, whole, summarised or ranked, behind the game's guild
 * interfaces. Details and members are wrapped once at construction, and missing parts turn into
 * empty values, so callers get a details object even from a null summary.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Players;

namespace Brimvale.Features.Guilds;

/// <summary>A guild as one answer of the server described it.</summary>
public sealed class TolvatGuild(BackendHttp.Guild guild, IUserInfoService users) : ITolvatGuild
{
    readonly TolvatGuildDetails _details = new(guild.Details);

    /// <summary>
    /// Roles sort by their enum values, then higher levels and later activity come first.
    /// PlayerGuildHandler.FindNextLeader takes the first match and so relies on this order.
    /// </summary>
    readonly List<IGuildMember> _members =
    [
        .. (guild.Members ?? []).Select(member => new TolvatGuildMember(member, users)).OrderBy(member => member.GetRole())
            .ThenByDescending(member => member.GetProgress().GetLevel()).ThenByDescending(member => member.GetLastConnexion()),
    ];

    public IGuildDetails GetDetails() => _details;
    /// <summary>
    /// Hands out the list itself, so a caller that sorts or edits it changes it for the others.
    /// </summary>
    public List<IGuildMember> GetMembers() => _members;
    public string GetID() => guild.Id ?? "";
    public string? GetClaimKey() => guild.ClaimKey;
}

public sealed class TolvatGuildSummary(GuildSummary? summary) : IGuildSummary
{
    readonly TolvatGuildDetails _details = new(summary?.Details);

    public IGuildDetails GetDetails() => _details;
    public string GetID() => summary?.Id ?? "";
}

public sealed class TolvatGuildWithRank(GuildWithRank ranked) : IGuildWithRank
{
    readonly TolvatGuildSummary _summary = new(ranked.Guild);

    public IGuildSummary GetGuildSummary() => _summary;
    public int GetRank() => ranked.Rank;
}
