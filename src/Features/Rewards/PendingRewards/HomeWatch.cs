using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Rewards;

/// <summary>Knows whether the player is on the way to a battle or in one, where no reward of another feature may open.</summary>
public sealed class HomeWatch(SignalBus signals, Lazy<ISceneTransitionService> transitions) : IInitializable, IDisposable
{
    bool _isInBattle, _isBetweenScenes;

    public bool IsAway => _isInBattle || IsOnTheWay;

    /// <summary>Whether the scene that still stands is being left: what opens in it is not seen.</summary>
    public bool IsOnTheWay => _isBetweenScenes || transitions.Value.IsShowing;

    public void Initialize()
    {
        signals.Subscribe<DisposePanelServiceSignal>(Leave);
        signals.Subscribe<BattleStartedSignal>(Arrive);
        signals.Subscribe<OpenMainMenuPanelSignal>(Return);
    }

    public void Dispose()
    {
        signals.Unsubscribe<DisposePanelServiceSignal>(Leave);
        signals.Unsubscribe<BattleStartedSignal>(Arrive);
        signals.Unsubscribe<OpenMainMenuPanelSignal>(Return);
    }

    void Leave() => _isInBattle = _isBetweenScenes = true;

    void Arrive() => (_isInBattle, _isBetweenScenes) = (true, false);

    void Return() => _isInBattle = _isBetweenScenes = false;
}
