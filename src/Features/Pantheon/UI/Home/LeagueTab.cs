using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.GameFlow;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Tutorial;

namespace Brimvale.UI.Pantheon;

/// <summary>The hub's tab of the league: a closed gate until the league has been introduced.</summary>
public sealed class LeagueTab(IPanelService panelService, ITutorialService tutorial, GameConfig config) : IMainMenuTab
{
    public EMainMenuPanels Tab => EMainMenuPanels.EndGame;

    public Task OpenAsync(SceneObject content) => config.PantheonConfig.IsEnabled && tutorial.GetPantheonIntroCompleted()
        ? panelService.OpenAsync<IUIPantheonMainPanel>(container: content)
        : panelService.OpenAsync<IUIPantheonMainPanelInProgress>(container: content);
}
