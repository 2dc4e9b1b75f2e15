/*
 * Runs the main menu's part of the flow: entry fires the signal that opens the panel, starts the
 * music and checks for unlocks, and exit asks for the panel service to be disposed.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Customization;
using Brimvale.Common.FSM;
using Brimvale.Common.GameFlow;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Launcher.GameFlow.States;

public sealed class MainMenuState(
    SignalBus signalBus, ICustomizationUnlocker customizationUnlocker, AudioHolder audioHolder, IMusicService musicService) : IState
{
    /// <summary>
    /// Entry doesn't reset this, so the same tab opens again until another is set.
    /// </summary>
    EMainMenuPanels _panelToOpen = EMainMenuPanels.Fight;

    /// <summary>The tab that the next entry opens.</summary>
    public void SetPanelToOpen(EMainMenuPanels panel) => _panelToOpen = panel;

    public void OnEnter()
    {
        signalBus.Fire(new OpenMainMenuPanelSignal(_panelToOpen));
        musicService.PlayMusicAsync(audioHolder.MainMenuMusic).LogFailure();
        customizationUnlocker.CheckForUnlocks();
    }

    public void OnExit() => signalBus.Fire<DisposePanelServiceSignal>();
}
