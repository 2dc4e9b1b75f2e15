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

    IReadOnlyList<IMainMenuTab> _tabs;
    MainMenuSequences _sequences;
    ISceneTransitionService _sceneTransitionService;
    bool _isOpeningTab;
    bool _hasOpenedATab;

    void Construct(IReadOnlyList<IMainMenuTab> tabs, MainMenuSequences sequences, ISceneTransitionService sceneTransitionService) =>
        (_tabs, _sequences, _sceneTransitionService) = (tabs, sequences, sceneTransitionService);

    public override void OnShowStart()
    {
        _panelData ??= new UIMainMenuPanelData(EMainMenuPanels.Fight);
        var panelToOpen = FindTab(_panelData.MainMenuPanelToOpen)?.Tab ?? EMainMenuPanels.Fight;
        _uiTabBar.Initialize(tab => OnPanelButtonClick(tab).LogFailure(), isBuilt: tab => FindTab(tab) is not null);
        OnPanelButtonClick(panelToOpen).LogFailure();
        _sceneTransitionService.PreloadDefaultTransition();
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
