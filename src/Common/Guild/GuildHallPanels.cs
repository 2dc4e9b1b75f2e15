/*
 * Describes the guild hall, its tabs and its popups: an interface to tell each apart, and a record
 * for what it opens with. The hall can show the player's own guild or another, so the handler may
 * be null and must be checked before use. Guild records never change, so an open panel gets news
 * by having a newer record put into its data.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Guild;

public interface IUIGuildHallPanel : IUIPanel;

public sealed record UIGuildHallPanelData(ITolvatGuild Guild, IPlayerGuildHandler? PlayerGuildHandler, bool OtherGuildMode,
    EGuildHallTab InitialTab, bool ShowJoinButton = true) : UIPanelData
{
    /// <summary>
    /// Declared again because a record's positional property can only be set at creation. The
    /// initializer is needed: without it the constructor's argument would be dropped and the
    /// property would stay null.
    /// </summary>
    public ITolvatGuild Guild { get; set; } = Guild;
    public IPlayerGuildHandler? PlayerGuildHandler { get; set; } = PlayerGuildHandler;
}

public interface IUIGuildHallHomePanel : IUIPanel;

/// <summary>
/// Guild has no setter here, unlike in the hall's other guild records, so a newer guild needs a new
/// data record.
/// </summary>
public sealed record UIGuildHallHomePanelData(ITolvatGuild Guild, IPlayerGuildHandler? PlayerGuildHandler, bool OtherGuildMode,
    ICollapsibleHeaderDriver CollapsibleHeader) : UIPanelData;

public interface IUIGuildHallMembersPanel : IUIPanel;

public sealed record UIGuildHallMembersPanelData(ITolvatGuild Guild, IPlayerGuildHandler? PlayerGuildHandler) : UIPanelData
{
    public ITolvatGuild Guild { get; set; } = Guild;
    public IPlayerGuildHandler? PlayerGuildHandler { get; set; } = PlayerGuildHandler;
}

public interface IUIGuildHallQuestsPanel : IUIPanel;

public sealed record UIGuildHallQuestsPanelData(ITolvatGuild Guild) : UIPanelData
{
    public ITolvatGuild Guild { get; set; } = Guild;
}

public interface IUIGuildHallPerksPopup : IUIPanel;

public sealed record UIGuildHallPerksPopupData : UIPanelData;

public interface IUIGuildHallAchievementPopup : IUIPanel;

public sealed record UIGuildHallAchievementPopupData(string AchievementId, IGuildAchievementInfo AchievementInfo,
    GuildAchievementServerConfig? ServerConfig, GuildAchievementConfigEntry ConfigEntry, Template? IconPrefab,
    Action<int>? OnClaimRequested = null) : UIPanelData
{
    /// <summary>
    /// Can be replaced, since each answer of the server brings new achievement records;
    /// AchievementId stays fixed and tells which one belongs here.
    /// </summary>
    public IGuildAchievementInfo AchievementInfo { get; set; } = AchievementInfo;

    /// <summary>Hears the tier; none for a guild that is only looked at. The popup forgets it with the first click.</summary>
    public Action<int>? OnClaimRequested { get; set; } = OnClaimRequested;
}
