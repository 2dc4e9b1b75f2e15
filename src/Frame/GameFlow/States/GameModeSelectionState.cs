using Brimvale.Common.Analytics;
using Brimvale.Common.FSM;

namespace Brimvale.Launcher.GameFlow.States;

/// <summary>The last state of the start-up. It offers no choice and completes at once.</summary>
public sealed class GameModeSelectionState(IAnalyticsService analyticsService) : IState
{
    Action? _onStateComplete;

    public void SetTransition(Action onStateComplete) => _onStateComplete = onStateComplete;
    public void OnEnter() => _onStateComplete?.Invoke();
    public void OnExit() => analyticsService.TrackGameInteractable();
}
