/*
 * Translates guild roles between the server's words, the enum and the text keys. Parse reads what
 * comes in and ToWord writes what goes out, and both use the same constants, so the two directions
 * can't drift apart.
 */
namespace Brimvale.Common.Guild;

/// <summary>The server's words for roles. What players read is <see cref="TextKey"/>.</summary>
public static class GuildRoles
{
    /// <summary>
    /// Matched exactly, with case: "leader" would be read as a member.
    /// </summary>
    public const string LEADER_ROLE = "LEADER";
    public const string CO_LEADER_ROLE = "CO-LEADER";
    public const string MEMBER_ROLE = "MEMBER";

    public static string TextKey(GuildRoleEnum role) => role switch
    {
        GuildRoleEnum.Leader => "guild.role.leader",
        GuildRoleEnum.CoLeader => "guild.role.coLeader",
        _ => "guild.role.member",
    };

    /// <summary>Any other word is a member's.</summary>
    public static GuildRoleEnum Parse(string? word) => word switch
    {
        LEADER_ROLE => GuildRoleEnum.Leader,
        CO_LEADER_ROLE => GuildRoleEnum.CoLeader,
        _ => GuildRoleEnum.Member,
    };

    /// <summary>
    /// Undoes Parse for the three known words only; an unknown one such as "OWNER" comes back as
    /// "MEMBER".
    /// </summary>
    public static string ToWord(GuildRoleEnum role) => role switch
    {
        GuildRoleEnum.Leader => LEADER_ROLE,
        GuildRoleEnum.CoLeader => CO_LEADER_ROLE,
        _ => MEMBER_ROLE,
    };
}
