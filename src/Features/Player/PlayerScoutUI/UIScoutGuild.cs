/*
 * Shows a scouted player's guild, or a placeholder when there is none. FillGuildData switches
 * between the two views first, then takes name and emblem from the guild's details and the role
 * from its member list. The level comes from the progression service, which is optional.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;
using Brimvale.UI.Guilds;

namespace Brimvale.UI.PlayerScout;

/// <summary>A scouted player's guild and their place in it.</summary>
public sealed class UIScoutGuild : Component
{
    SceneObject _guildObject, _noGuildObject, _leaderBadge;
    UIGuildAvatar _emblem;
    Text _nameText, _roleText, _levelText;

    IGuildService _guilds;
    IGuildProgressionService? _progression;

    void Construct(IGuildService guilds, IGuildProgressionService? progression = null) => (_guilds, _progression) = (guilds, progression);

    public void FillGuildData(ITolvatGuild? guild, IUserInfo user)
    {
        _guildObject.SetActive(guild != null);
        _noGuildObject.SetActive(guild == null);
        if (guild == null) return;

        var info = guild.GetDetails().GetGuildInfo();
        _nameText.Value = info.GetName();
        _emblem.Refresh(info, _guilds);

        // Matched by user ID. A player missing from the list gives a null role, which hides the
        // badge and falls through to the member text below.
        var role = guild.GetMembers().Find(member => member.GetProfile().GetUserInfo().UserID == user.UserID)?.GetRole();
        _leaderBadge.SetActive(role == GuildRoleEnum.Leader);
        _roleText.Key = role switch
        {
            GuildRoleEnum.Leader => "scout.role.leader",
            GuildRoleEnum.CoLeader => "scout.role.coLeader",
            _ => "scout.role.member",
        };

        // Only the level of the viewer's own guild is known.
        var level = _guilds.GetUserGuildInfo()?.GetID() == user.GetGuildID() ? _progression?.GetOwnLevel() : null;
        // Null, and so hidden, for another guild or without a progression service.
        _levelText.Object.SetActive(level != null);
        if (level != null) _levelText.SetKey("scout.level", level);
    }
}
