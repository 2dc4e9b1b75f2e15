using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Guild;

public interface IUIGuildHUBScreen : IUIPanel;

public sealed class UIGuildHUBScreenData(IPlayerGuildHandler playerGuildHandler) : UIPanelData
{
    public IPlayerGuildHandler PlayerGuildHandler { get; } = playerGuildHandler;
}

public interface IUIGuildOnboardingScreen : IUIPanel;

public interface IUIGuildCreatePopup : IUIPanel;

public interface IUIGuildJoinedConfirmedPopup : IUIPanel;

public interface IUIGuildsLeaderboardPopup : IUIPanel;

public interface IUIGuildExplorerScreen : IUIPanel;

public sealed class UIGuildExplorerScreenData : UIPanelData;

public interface IUIGuildChatScreen : IUIPanel;

public sealed class UIGuildChatScreenData(IPlayerGuildHandler playerGuildHandler) : UIPanelData
{
    public IPlayerGuildHandler PlayerGuildHandler { get; } = playerGuildHandler;
}

public interface IUIGuildEditScreen : IUIPanel;

public sealed class UIGuildEditScreenData(IPlayerGuildHandler playerGuildHandler) : UIPanelData
{
    public IPlayerGuildHandler PlayerGuildHandler { get; } = playerGuildHandler;
}

public interface IUIGuildEffortPanel : IUIPanel;

public sealed class UIGuildEffortPanelData(IPlayerGuildHandler playerGuildHandler) : UIPanelData
{
    public IPlayerGuildHandler PlayerGuildHandler { get; } = playerGuildHandler;
}

public interface IUIGuildLeavePopup : IUIPanel;

public sealed class UIGuildLeavePopupData(IPlayerGuildHandler playerGuildHandler) : UIPanelData
{
    public IPlayerGuildHandler PlayerGuildHandler { get; } = playerGuildHandler;
}

public interface IUIGuildKickOutPopup : IUIPanel;

public sealed class UIGuildKickOutPopupData(IPlayerGuildHandler playerGuildHandler, IGuildMember guildMember) : UIPanelData
{
    public IPlayerGuildHandler PlayerGuildHandler { get; } = playerGuildHandler;
    public IGuildMember GuildMember { get; } = guildMember;
}

public interface IUIGuildRoleChangeConfirmationPopup : IUIPanel;

public sealed class UIGuildRoleChangeConfirmationPopupData(IPlayerGuildHandler playerGuildHandler, IGuildMember guildMember,
    GuildRoleEnum newRole) : UIPanelData
{
    public IPlayerGuildHandler PlayerGuildHandler { get; } = playerGuildHandler;
    public IGuildMember GuildMember { get; } = guildMember;
    public GuildRoleEnum NewRole { get; } = newRole;
}

public interface IUIGuildApplicationsPopup : IUIPanel;

public sealed class UIGuildApplicationsPopupData(List<IGuildJoinRequest> requests, IPlayerGuildHandler playerGuildHandler) : UIPanelData
{
    public List<IGuildJoinRequest> Requests { get; set; } = requests;
    public IPlayerGuildHandler PlayerGuildHandler { get; } = playerGuildHandler;
}

public interface IUIGuildAvatarVisualsSelectionPopup : IUIPanel;

/// <summary>The callback hears the chosen icon's index, then the background's.</summary>
public sealed class UIGuildAvatarVisualsSelectionPopupData(List<string> iconsList, List<string> backgroundsList,
    Action<int, int> finishCallback, int initialIconIndex, int initialBGIndex) : UIPanelData
{
    public List<string> IconsList { get; } = iconsList;
    public List<string> BackgroundsList { get; } = backgroundsList;
    public Action<int, int> FinishCallback { get; } = finishCallback;
    public int InitialIconIndex { get; } = initialIconIndex;
    public int InitialBGIndex { get; } = initialBGIndex;
}

public interface IGuildLevelUpPanel : IUIPanel;

public sealed class GuildLevelUpPanelData(int oldLevel, int newLevel, Action? onClose) : UIPanelData
{
    public int OldLevel { get; } = oldLevel;
    public int NewLevel { get; } = newLevel;
    public Action? OnClose { get; } = onClose;
}
