/*
 * Opens the heroes panel inside the container it is given, and tells the main menu which tab it
 * serves.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.Heroes;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;

namespace Brimvale.UI.HeroesPanel;

public sealed class HeroesTab(IPanelService panelService) : IMainMenuTab
{
    public EMainMenuPanels Tab => EMainMenuPanels.Heroes;

    public Task OpenAsync(SceneObject content) => panelService.OpenAsync<IHeroesPanel>(container: content);
}
