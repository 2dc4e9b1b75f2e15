/*
 * Opens the gear panel for the main menu's gear tab, inside the content object that the menu
 * passes in.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.Gear;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;

namespace Brimvale.UI.Gear;

public sealed class GearTab(IPanelService panelService) : IMainMenuTab
{
    public EMainMenuPanels Tab => EMainMenuPanels.Gear;

    public Task OpenAsync(SceneObject content) => panelService.OpenAsync<IGearPanel>(container: content, panelData: new UIGearPanelData());
}
