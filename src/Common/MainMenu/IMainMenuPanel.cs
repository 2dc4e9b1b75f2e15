/*
 * Defines the hub's panel and its opening data.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.MainMenu;

/// <summary>The hub with its tab bar.</summary>
public interface IMainMenuPanel : IUIPanel;

public sealed record UIMainMenuPanelData(EMainMenuPanels MainMenuPanelToOpen) : UIPanelData
{
    /// <summary>
    /// Starts as the constructor's value but stays settable, so the target tab can change after
    /// creation.
    /// </summary>
    public EMainMenuPanels MainMenuPanelToOpen { get; set; } = MainMenuPanelToOpen;
}
