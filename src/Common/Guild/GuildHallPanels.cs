using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;

namespace Brimvale.Common.Guild;

public interface IUIGuildHallPanel : IUIPanel;

public sealed class UIGuildHallPanelData(ITolvatGuild guild, IPlayerGuildHandler? playerGuildHandler, bool otherGuildMode,
    EGuildHallTab initialTab, bool showJoinButton = true) : UIPanelData
{
    public ITolvatGuild Guild { get; } = guild;
    public IPlayerGuildHandler? PlayerGuildHandler { get; } = playerGuildHandler;
    public bool OtherGuildMode { get; } = otherGuildMode;
    public EGuildHallTab InitialTab { get; } = initialTab;
    public bool ShowJoinButton { get; } = showJoinButton;
}

public interface IUIGuildHallHomePanel : IUIPanel;

public sealed class UIGuildHallHomePanelData(ITolvatGuild guild, IPlayerGuildHandler? playerGuildHandler, bool otherGuildMode,
    ICollapsibleHeaderDriver collapsibleHeader, Box dragForwarderPassThroughRoot) : UIPanelData
{
    public ITolvatGuild Guild { get; } = guild;
    public IPlayerGuildHandler? PlayerGuildHandler { get; } = playerGuildHandler;
    public bool OtherGuildMode { get; } = otherGuildMode;
    public ICollapsibleHeaderDriver CollapsibleHeader { get; } = collapsibleHeader;
    public Box DragForwarderPassThroughRoot { get; } = dragForwarderPassThroughRoot;
}

public interface IUIGuildHallMembersPanel : IUIPanel;

public sealed class UIGuildHallMembersPanelData(ITolvatGuild guild, IPlayerGuildHandler? playerGuildHandler) : UIPanelData
{
    public ITolvatGuild Guild { get; } = guild;
    public IPlayerGuildHandler? PlayerGuildHandler { get; } = playerGuildHandler;
}

public interface IUIGuildHallQuestsPanel : IUIPanel;

public sealed class UIGuildHallQuestsPanelData(ITolvatGuild guild) : UIPanelData
{
    public ITolvatGuild Guild { get; } = guild;
}

public interface IUIGuildHallPerksPopup : IUIPanel;

public sealed class UIGuildHallPerksPopupData : UIPanelData;

public interface IUIGuildHallAchievementPopup : IUIPanel;

public sealed class UIGuildHallAchievementPopupData(string achievementId, IGuildAchievementInfo achievementInfo,
    GuildAchievementServerConfig serverConfig, GuildAchievementConfigEntry configEntry, Template? iconPrefab,
    Action<int>? onClaimRequested = null) : UIPanelData
{
    public string AchievementId { get; } = achievementId;
    public IGuildAchievementInfo AchievementInfo { get; } = achievementInfo;
    public GuildAchievementServerConfig ServerConfig { get; } = serverConfig;
    public GuildAchievementConfigEntry ConfigEntry { get; } = configEntry;
    public Template? IconPrefab { get; } = iconPrefab;
    public Action<int>? OnClaimRequested { get; } = onClaimRequested;
}
