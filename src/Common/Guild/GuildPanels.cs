/*
 * Lists the guild screens and popups outside the hall and the raid, with the data that some of
 * them open with. An interface stands for the panel and a record for its input. Most records pass
 * on the player's guild handler, and those about one member or a choice add just that.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Guild;

public interface IUIGuildHUBScreen : IUIPanel;

public sealed record UIGuildHUBScreenData(IPlayerGuildHandler PlayerGuildHandler) : UIPanelData;

public interface IUIGuildOnboardingScreen : IUIPanel;

public interface IUIGuildCreatePopup : IUIPanel;

public interface IUIGuildJoinedConfirmedPopup : IUIPanel;

public interface IUIGuildsLeaderboardPopup : IUIPanel;

public interface IUIGuildExplorerScreen : IUIPanel;

/// <summary>
/// Empty, but a type of its own, so data can be added later without changing the type that callers
/// create.
/// </summary>
public sealed record UIGuildExplorerScreenData : UIPanelData;

public interface IUIGuildChatScreen : IUIPanel;

public sealed record UIGuildChatScreenData(IPlayerGuildHandler PlayerGuildHandler) : UIPanelData;

public interface IUIGuildEditScreen : IUIPanel;

public sealed record UIGuildEditScreenData(IPlayerGuildHandler PlayerGuildHandler) : UIPanelData;

public interface IUIGuildEffortPanel : IUIPanel;

public sealed record UIGuildEffortPanelData(IPlayerGuildHandler PlayerGuildHandler) : UIPanelData;

public interface IUIGuildLeavePopup : IUIPanel;

public sealed record UIGuildLeavePopupData(IPlayerGuildHandler PlayerGuildHandler) : UIPanelData;

public interface IUIGuildKickOutPopup : IUIPanel;

public sealed record UIGuildKickOutPopupData(IPlayerGuildHandler PlayerGuildHandler, IGuildMember GuildMember) : UIPanelData;

public interface IUIGuildRoleChangeConfirmationPopup : IUIPanel;

/// <summary>
/// The member's record still tells the old role, as records never change, so the role to be given
/// travels beside it.
/// </summary>
public sealed record UIGuildRoleChangeConfirmationPopupData(IPlayerGuildHandler PlayerGuildHandler, IGuildMember GuildMember,
    GuildRoleEnum NewRole) : UIPanelData;

public interface IUIGuildApplicationsPopup : IUIPanel;

public sealed record UIGuildApplicationsPopupData(List<IGuildJoinRequest> Requests, IPlayerGuildHandler PlayerGuildHandler) : UIPanelData
{
    /// <summary>
    /// Holds the caller's list itself, not a copy: entries added or removed in place show on both
    /// sides, while setting a new list leaves the caller's alone.
    /// </summary>
    public List<IGuildJoinRequest> Requests { get; set; } = Requests;
}

public interface IUIGuildAvatarVisualsSelectionPopup : IUIPanel;

/// <summary>The callback hears the chosen icon's index, then the background's.</summary>
public sealed record UIGuildAvatarVisualsSelectionPopupData(List<string> IconsList, List<string> BackgroundsList,
    Action<int, int> FinishCallback, int InitialIconIndex, int InitialBGIndex) : UIPanelData;

public interface IGuildLevelUpPanel : IUIPanel;

/// <summary>
/// Both levels are given, so a rise of several at once, say from 3 to 5, can be told from a single
/// step. OnClose may be null, so check it before the call.
/// </summary>
public sealed record GuildLevelUpPanelData(int OldLevel, int NewLevel, Action? OnClose) : UIPanelData;
