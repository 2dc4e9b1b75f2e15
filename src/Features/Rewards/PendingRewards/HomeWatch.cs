using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Rewards;

/// <summary>Knows whether the player has left home for a battle, over which no reward of another feature may open.</summary>
public sealed class HomeWatch(SignalBus signals) : IInitializable, IDisposable
{
    public bool IsInBattle { get; private set; }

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

    void Leave() => IsInBattle = true;

    void Return() => IsInBattle = false;
}
