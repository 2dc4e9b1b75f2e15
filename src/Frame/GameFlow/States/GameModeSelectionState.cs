using Brimvale.Common.Analytics;
using Brimvale.Common.FSM;
using Brimvale.Common.Tutorial;

namespace Brimvale.Launcher.GameFlow.States;

/// <summary>The last state of the start-up. It offers no choice and completes at once.</summary>
public sealed class GameModeSelectionState(IAnalyticsService analyticsService, ITutorialService tutorialService) : IState
{
    Action? _onStateComplete;

    public void SetTransition(Action onStateComplete) => _onStateComplete = onStateComplete;
    public void OnEnter() => _onStateComplete?.Invoke();
    public void OnExit() => analyticsService.TrackGameInteractable();
    public void OnDefaultModeSelected() => _onStateComplete?.Invoke();

    /// <summary>Whoever only wants to be shown around is spared the first lessons.</summary>
    public void OnDemoModeSelected()
    {
        tutorialService.SetIsPlayChapterCompleted(true);
        tutorialService.SetIsShopCompleted(true);
        tutorialService.SetIsGearCompleted(true);
        tutorialService.SetIsHeroesCompleted(true);
        tutorialService.SetIsSeasonPassCompleted(true);
        tutorialService.SetIsDailyGiftCompleted(true);
        _onStateComplete?.Invoke();
    }
}
