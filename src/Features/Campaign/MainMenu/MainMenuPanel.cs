using Brimvale.Common.Cheats;
using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.GameFlow;
using Brimvale.Common.MainMenu;
using Brimvale.Common.Sequence;
using Brimvale.Features.Sequence;
using Brimvale.UI.Panels;

namespace Brimvale.UI.MainMenu;

/// <summary>The hub: opens the tabs, and plays the queue of things that wait to be shown whenever the fight tab comes up.</summary>
public sealed class MainMenuPanel : UIPanel<UIMainMenuPanelData>, IMainMenuPanel
{
    SceneObject _content;
    UITabBar _uiTabBar;
    SceneObject _cheatsButton;

    IReadOnlyList<IMainMenuTab> _tabs;
    MainMenuSequences _sequences;
    ISceneTransitionService _sceneTransitionService;
    ICheatsService? _cheats;
    bool _isOpeningTab;
    bool _hasOpenedATab;

    void Construct(IReadOnlyList<IMainMenuTab> tabs, MainMenuSequences sequences, ISceneTransitionService sceneTransitionService,
        ICheatsService? cheats = null) =>
        (_tabs, _sequences, _sceneTransitionService, _cheats) = (tabs, sequences, sceneTransitionService, cheats);

    public override void OnShowStart()
    {
        _panelData ??= new UIMainMenuPanelData(EMainMenuPanels.Fight);
        var panelToOpen = FindTab(_panelData.MainMenuPanelToOpen)?.Tab ?? EMainMenuPanels.Fight;
        _uiTabBar.Initialize(tab => OnPanelButtonClick(tab).LogFailure(), isBuilt: tab => FindTab(tab) is not null);
        OnPanelButtonClick(panelToOpen).LogFailure();
        _sceneTransitionService.PreloadDefaultTransition();
        if (_cheats is { MenuOverlayCheatPanelOpened: true }) BUTTON_Cheats();
    }

    /// <summary>Opens a tab; a press while another is still opening is dropped.</summary>
    public async Task OnPanelButtonClick(EMainMenuPanels panelToOpen)
    {
        if (_isOpeningTab || FindTab(panelToOpen) is not { } tab) return;
        _isOpeningTab = true;
        var isReturn = !_hasOpenedATab;
        _hasOpenedATab = true;
        try
        {
            _panelData.MainMenuPanelToOpen = panelToOpen;
            _uiTabBar.SelectButton(panelToOpen);
            await tab.OpenAsync(_content);
            await World.Scheduler.NextFrame(Lifetime);
            Play(_sequences.For(panelToOpen, isReturn));
        }
        finally
        {
            _isOpeningTab = false;
        }
    }

    // The debugger may switch the cheats on or off at any moment.
    protected override void OnUpdate() => _cheatsButton.SetActive(_cheats is { CheatsAllowed: true, MenuOverlayCheatPanelOpened: false });

    void BUTTON_Cheats()
    {
        if (_cheats is not { CheatsAllowed: true }) return;
        _cheats.SetMenuOverlayCheatPanelOpened(true);
        _panelService.Open<IMainMenuCheatsPanel>(Object);
    }

    IMainMenuTab? FindTab(EMainMenuPanels panel) => _tabs.FirstOrDefault(tab => tab.Tab == panel);

    void Play(IEnumerable<ISequenceTrigger> triggers)
    {
        var runner = new SequenceRunner();
        runner.AddRange(triggers);

        // Not on this component: the queue must go on while a screen that it opened hides the hub.
        var queue = World.Scheduler.Start(runner.Run());
        Lifetime.Register(queue.Stop);
    }
}
