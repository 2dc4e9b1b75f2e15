using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Rewards;

/// <summary>Knows whether the player is on the way to a battle or in one, where no reward of another feature may open.</summary>
public sealed class HomeWatch(SignalBus signals, Lazy<ISceneTransitionService> transitions) : IInitializable, IDisposable
{
    bool _isInBattle;

    public bool IsAway => _isInBattle || transitions.Value.IsShowing;

    public void Initialize()
    {
        signals.Subscribe<DisposePanelServiceSignal>(Leave);
        signals.Subscribe<BattleStartedSignal>(Leave);
        signals.Subscribe<OpenMainMenuPanelSignal>(Return);
    }

    public void Dispose()
    {
        signals.Unsubscribe<DisposePanelServiceSignal>(Leave);
        signals.Unsubscribe<BattleStartedSignal>(Leave);
        signals.Unsubscribe<OpenMainMenuPanelSignal>(Return);
    }

    void Leave() => _isInBattle = true;

    void Return() => _isInBattle = false;
}
