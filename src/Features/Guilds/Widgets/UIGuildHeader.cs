/*
 * Fills a guild's header from its details. Initialize must have run before Refresh, which needs
 * the progression config for the level and the guild service for the avatar.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>A guild at a glance: emblem, name, level and how many it has room for.</summary>
public sealed class UIGuildHeader : Component
{
    Text _nameText, _membersCountText, _scoringText;
    Text? _descriptionText;
    UIGuildAvatar _avatar;
    StringWithTranslation _levelFormat = "guild.level.short";

    IGuildService _guildService;
    IGuildProgressionConfig _levels;

    void Initialize(IGuildService guildService, IGuildProgressionConfig levels) => (_guildService, _levels) = (guildService, levels);

    public void Refresh(IGuildDetails details)
    {
        var info = details.GetGuildInfo();
        _nameText.Value = info.GetName();
        _membersCountText.SetKey("guild.count", details.GetMembersCount(), info.GetCapacity());
        // Details carry a score and not a level, so the score is looked up as XP.
        _scoringText.SetKey(_levelFormat.Key, _levels.GetLevelForXp(details.GetScore()));
        _avatar.Refresh(info, _guildService);
        // Headers without a description label skip this, and the description isn't even read.
        _descriptionText?.Value = info.GetDescription();
    }
}
