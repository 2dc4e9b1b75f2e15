/*
 * Links the shop to the main menu's tabs by opening the shop panel inside the given container,
 * with default panel data.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Common.Shop;

namespace Brimvale.UI.Shop;

public sealed class ShopTab(IPanelService panelService) : IMainMenuTab
{
    public EMainMenuPanels Tab => EMainMenuPanels.Shop;

    public Task OpenAsync(SceneObject content) => panelService.OpenAsync<IShopPanel>(container: content, panelData: new ShopPanelData());
}
