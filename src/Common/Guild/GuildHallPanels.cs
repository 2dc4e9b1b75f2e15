using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Guild;

public interface IUIGuildHallPanel : IUIPanel;

public sealed class UIGuildHallPanelData(ITolvatGuild guild, IPlayerGuildHandler? playerGuildHandler, bool otherGuildMode,
    EGuildHallTab initialTab, bool showJoinButton = true) : UIPanelData
{
    public ITolvatGuild Guild { get; set; } = guild;
    public IPlayerGuildHandler? PlayerGuildHandler { get; set; } = playerGuildHandler;
    public bool OtherGuildMode { get; } = otherGuildMode;
    public EGuildHallTab InitialTab { get; } = initialTab;
    public bool ShowJoinButton { get; } = showJoinButton;
}

public interface IUIGuildHallHomePanel : IUIPanel;

public sealed class UIGuildHallHomePanelData(ITolvatGuild guild, IPlayerGuildHandler? playerGuildHandler, bool otherGuildMode,
    ICollapsibleHeaderDriver collapsibleHeader) : UIPanelData
{
    public ITolvatGuild Guild { get; } = guild;
    public IPlayerGuildHandler? PlayerGuildHandler { get; } = playerGuildHandler;
    public bool OtherGuildMode { get; } = otherGuildMode;
    public ICollapsibleHeaderDriver CollapsibleHeader { get; } = collapsibleHeader;
}

public interface IUIGuildHallMembersPanel : IUIPanel;

public sealed class UIGuildHallMembersPanelData(ITolvatGuild guild, IPlayerGuildHandler? playerGuildHandler) : UIPanelData
{
    public ITolvatGuild Guild { get; set; } = guild;
    public IPlayerGuildHandler? PlayerGuildHandler { get; set; } = playerGuildHandler;
}

public interface IUIGuildHallQuestsPanel : IUIPanel;

public sealed class UIGuildHallQuestsPanelData(ITolvatGuild guild) : UIPanelData
{
    public ITolvatGuild Guild { get; set; } = guild;
}

public interface IUIGuildHallPerksPopup : IUIPanel;

public sealed class UIGuildHallPerksPopupData : UIPanelData;

public interface IUIGuildHallAchievementPopup : IUIPanel;

public sealed class UIGuildHallAchievementPopupData(string achievementId, IGuildAchievementInfo achievementInfo,
    GuildAchievementServerConfig? serverConfig, GuildAchievementConfigEntry configEntry, Template? iconPrefab,
    Action<int>? onClaimRequested = null) : UIPanelData
{
    public string AchievementId { get; } = achievementId;
    public IGuildAchievementInfo AchievementInfo { get; set; } = achievementInfo;
    public GuildAchievementServerConfig? ServerConfig { get; } = serverConfig;
    public GuildAchievementConfigEntry ConfigEntry { get; } = configEntry;
    public Template? IconPrefab { get; } = iconPrefab;

    /// <summary>Hears the tier; none for a guild that is only looked at. The popup forgets it with the first click.</summary>
    public Action<int>? OnClaimRequested { get; set; } = onClaimRequested;
}
