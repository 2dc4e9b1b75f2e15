/*
 * Shows a role as a badge and a localized name, and picks the background for member rows. In RowOf
 * the player's own row comes first, so a leader sees their own row in teal and not in violet.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>A member's role: its badge and its name.</summary>
public sealed class UIGuildRole : Component
{
    Image _badge;
    Text _name;

    /// <summary>
    /// Any role but the two listed gets the member badge.
    /// </summary>
    public static string BadgeOf(GuildRoleEnum role) => role switch
    {
        GuildRoleEnum.Leader => "guild-role-leader",
        GuildRoleEnum.CoLeader => "guild-role-coleader",
        _ => "guild-role-member",
    };

    /// <summary>The ground of a member's row.</summary>
    public static string RowOf(GuildRoleEnum role, bool isPlayer) => role switch
    {
        _ when isPlayer => "guild-row:teal",
        GuildRoleEnum.Leader => "guild-row:violet",
        GuildRoleEnum.CoLeader => "guild-row:blue",
        _ => "guild-row",
    };

    public void Show(GuildRoleEnum role)
    {
        _badge.Sprite = BadgeOf(role);
        _name.Key = GuildRoles.TextKey(role);
    }
}
