/*
 * Ties the main menu's Deck tab to the cards library panel, which the panel service opens inside
 * the tab's content object.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.GameFlow;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;

namespace Brimvale.UI.CardUpgrades;

public sealed class CardsTab(IPanelService panelService) : IMainMenuTab
{
    public EMainMenuPanels Tab => EMainMenuPanels.Deck;

    public Task OpenAsync(SceneObject content) => panelService.OpenAsync<IUICardsLibraryPanel>(container: content);
}
