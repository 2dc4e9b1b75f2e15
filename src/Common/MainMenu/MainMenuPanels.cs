using Brimvale.Common.GameFlow;
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.MainMenu;

/// <summary>The hub with its tab bar.</summary>
public interface IMainMenuPanel : IUIPanel;

/// <summary>The hub's first tab, from which a chapter is started.</summary>
public interface IFightPanel : IUIPanel;

/// <summary>A feature's tab of the hub. The feature binds one in the main menu's scene; a tab without one stays locked.</summary>
public interface IMainMenuTab
{
    EMainMenuPanels Tab { get; }

    /// <summary>Opens the tab's panel inside the hub's content.</summary>
    Task OpenAsync(SceneObject content);
}

public sealed class UIMainMenuPanelData(EMainMenuPanels mainMenuPanelToOpen) : UIPanelData
{
    public EMainMenuPanels MainMenuPanelToOpen { get; set; } = mainMenuPanelToOpen;
}

public interface IResumeBattlePanel : IUIPanel;

/// <summary>The callback hears true when the player resumes, false when they give the battle up.</summary>
public sealed class UIResumeBattlePanelData(Action<bool> onClose) : UIPanelData
{
    public Action<bool> OnClose { get; } = onClose;
}
