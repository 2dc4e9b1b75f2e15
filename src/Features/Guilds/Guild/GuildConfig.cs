/*
 * Holds the tables and limits for guilds: what founding one costs, when the feature opens, which
 * emblems are on offer and how long absences are graded. OnLoaded refuses a config without
 * emblems, which CreateAvatarDefinition relies on for its fallback.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

public sealed class GuildConfig : Definition, IGuildConfig
{
    int _guildButtonEnabledChapter = 3;
    int _featureEnabledPlayerLevel = 7;

    public int CreationGemsCost = 50;

    /// <summary>In the order in which they are offered. The first stands in for what is missing.</summary>
    public List<GuildAvatarIconDefinition> AvatarIcons = [];
    public List<GuildAvatarBackgroundDefinition> AvatarBackgroundIcons = [];

    /// <summary>Days away, ascending, at which a member counts as less active.</summary>
    public List<int> ActivityDaysLimit = [];

    public int GuildButtonEnabledChapter => _guildButtonEnabledChapter;
    public int FeatureEnabledPlayerLevel => _featureEnabledPlayerLevel;

    public int GetCreationCost() => CreationGemsCost;
    public IReadOnlyList<IGuildAvatarIconDefinition> GetAllAvatarIcons() => AvatarIcons;
    public IReadOnlyList<IGuildAvatarBackgroundDefinition> GetAllAvatarBackgrounds() => AvatarBackgroundIcons;

    /// <summary>
    /// An emblem part that is null is replaced by the first of its list, which OnLoaded guarantees
    /// to exist.
    /// </summary>
    public IGuildAvatarDefinition CreateAvatarDefinition(IGuildAvatarIconDefinition? icon, IGuildAvatarBackgroundDefinition? background) =>
        new GuildAvatarDefinition(icon ?? AvatarIcons[0], background ?? AvatarBackgroundIcons[0]);

    public string GetRoleString(GuildRoleEnum roleEnum) => GuildRoles.ToWord(roleEnum);

    /// <summary>
    /// Gives the index of the first limit above the days, or the number of limits if none is. With
    /// limits 1, 3 and 7, 0 days give 0, 3 days give 2 and 7 days give 3.
    /// </summary>
    public int GetActivityIndexForInactiveDays(int days)
    {
        var index = ActivityDaysLimit.FindIndex(limit => limit > days);
        return index < 0 ? ActivityDaysLimit.Count : index;
    }

    protected override void OnLoaded()
    {
        if (AvatarIcons.Count == 0 || AvatarBackgroundIcons.Count == 0) throw new FormatException("A guild needs an icon and a field.");
    }
}
