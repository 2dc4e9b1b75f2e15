/*
 * Runs the hub's tab bar. OnShowStart sets up the bar and opens the first tab through
 * OnPanelButtonClick, the same path that presses take. That method records the tab in the panel
 * data, selects its button, waits for the content and then tells the queue. Tabs that are screens
 * open without becoming the current tab.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.GameFlow;
using Brimvale.Common.MainMenu;
using Brimvale.Common.Rewards;
using Brimvale.UI.Panels;

namespace Brimvale.UI.MainMenu;

/// <summary>The hub: opens the tabs, and plays the queue of things that wait to be shown whenever the fight tab comes up.</summary>
public sealed partial class MainMenuPanel : UIPanel<UIMainMenuPanelData>, IMainMenuPanel
{
    SceneObject _content;
    UITabBar _uiTabBar;
    SceneObject _cheatsButton;

    IReadOnlyList<IMainMenuTab> _tabs;
    MainMenuQueue _queue;
    IRewardFlyService _rewardFly;
    ISceneTransitionService _sceneTransitionService;
    ICheatsService? _cheats;
    /// <summary>
    /// True while a tab that is no screen is opening; presses are dropped meanwhile.
    /// </summary>
    bool _isOpeningTab;

    void Construct(IReadOnlyList<IMainMenuTab> tabs, MainMenuQueue queue, ISceneTransitionService sceneTransitionService,
        IRewardFlyService rewardFly, ICheatsService? cheats = null) =>
        (_tabs, _queue, _sceneTransitionService, _rewardFly, _cheats) = (tabs, queue, sceneTransitionService, rewardFly, cheats);

    public override void OnShowStart()
    {
        _panelData ??= new UIMainMenuPanelData(EMainMenuPanels.Fight);
        // A requested tab that is missing or is a screen cannot be the hub's content, so the fight
        // tab takes its place.
        var panelToOpen = FindTab(_panelData.MainMenuPanelToOpen) is { IsScreen: false, Tab: var tab } ? tab : EMainMenuPanels.Fight;
        // Nobody awaits these tasks, so LogFailure is what brings their exceptions to light.
        _uiTabBar.Initialize(pressed => OnPanelButtonClick(pressed).LogFailure(), isBuilt: panel => FindTab(panel) is not null);
        OnPanelButtonClick(panelToOpen).LogFailure();
        _sceneTransitionService.PreloadDefaultTransition();
        // The flag outlasts the hub's showing: if it is still set, the cheats panel is opened
        // again.
        if (_cheats is { MenuOverlayCheatPanelOpened: true }) BUTTON_Cheats();
    }

    /// <summary>Opens a tab; a press while another is still opening is dropped.</summary>
    public async Task OnPanelButtonClick(EMainMenuPanels panelToOpen)
    {
        if (_isOpeningTab || FindTab(panelToOpen) is not { } tab) return;
        // A screen leaves the current tab, its button and the queue as they are, and takes no
        // lock.
        if (tab.IsScreen)
        {
            await tab.OpenAsync(_content);
            return;
        }

        _isOpeningTab = true;
        // Compared before the data is overwritten below; opening the current tab again leaves the
        // reward panel alone.
        if (panelToOpen != _panelData.MainMenuPanelToOpen) _rewardFly.RequestCloseRewardFlyPanel();
        try
        {
            // Set before the wait, so that the back key already goes by the new tab while it
            // opens.
            _panelData.MainMenuPanelToOpen = panelToOpen;
            _uiTabBar.SelectButton(panelToOpen);
            await tab.OpenAsync(_content);
            await World.Scheduler.NextFrame(Lifetime);
            // Not awaited: the queue may first wait for an earlier sequence to end, and the bar
            // would stay locked for that long.
            _queue.OnTabOpened(panelToOpen).LogFailure();
        }
        finally
        {
            // In a finally, because a tab that fails to open would otherwise block the bar for
            // good.
            _isOpeningTab = false;
        }
    }

    /// <summary>From any tab the key leads home, where it does nothing.</summary>
    public override bool OnBackPressed() => _panelData.MainMenuPanelToOpen != EMainMenuPanels.Fight && base.OnBackPressed();

    // The debugger may switch the cheats on or off at any moment.
    protected override void OnUpdate() => _cheatsButton.SetActive(_cheats is { CheatsAllowed: true, MenuOverlayCheatPanelOpened: false });

    void BUTTON_Cheats()
    {
        // Checked here as well as for the button, since OnShowStart calls this without a press.
        if (_cheats is not { CheatsAllowed: true }) return;
        _cheats.SetMenuOverlayCheatPanelOpened(true);
        _panelService.Open<IMainMenuCheatsPanel>(Object);
    }

    IMainMenuTab? FindTab(EMainMenuPanels panel) => _tabs.FirstOrDefault(tab => tab.Tab == panel);
}
