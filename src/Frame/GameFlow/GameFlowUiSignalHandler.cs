/*
 * Translates signals on the bus into calls on the panel service: two open a panel with data taken
 * from the signal, and the third disposes the service. The subscriptions last from Initialize to
 * Dispose, and each is removed with the signal type and method it was added with.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Core.SplashScreen;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Launcher.GameFlow.UI;

/// <summary>Lives in the main menu's scene and opens the hub when the flow says so.</summary>
public sealed class GameFlowUiSignalHandler(SignalBus signalBus, IPanelService panelService, ProblemNotice notice)
    : IInitializable, IDisposable
{
    public void Initialize()
    {
        signalBus.Subscribe<OpenMainMenuPanelSignal>(OnOpenMainMenuPanel);
        signalBus.Subscribe<OpenGameModeSelectionPanelSignal>(OnOpenGameModeSelection);
        signalBus.Subscribe<DisposePanelServiceSignal>(panelService.Dispose);
    }

    public void Dispose()
    {
        signalBus.Unsubscribe<OpenMainMenuPanelSignal>(OnOpenMainMenuPanel);
        signalBus.Unsubscribe<OpenGameModeSelectionPanelSignal>(OnOpenGameModeSelection);
        signalBus.Unsubscribe<DisposePanelServiceSignal>(panelService.Dispose);
    }

    /// <summary>
    /// The signal's two callbacks go into the panel's data, so the choice reaches the sender
    /// without an answering signal.
    /// </summary>
    void OnOpenGameModeSelection(OpenGameModeSelectionPanelSignal signal) =>
        panelService.Open<IGameModeSelectionPanel>(
            new UIGameModeSelectionPanelData(signal.OnDemoModeSelected, signal.OnDefaultModeSelected));

    /// <summary>
    /// Catches what Open itself throws; the player is told, and the exception goes no further.
    /// </summary>
    void OnOpenMainMenuPanel(OpenMainMenuPanelSignal signal)
    {
        try
        {
            panelService.Open<IMainMenuPanel>(new UIMainMenuPanelData(signal.PanelToOpen));
        }
        catch (Exception failure)
        {
            // Without the hub the window would stay empty.
            notice.ShowFailure(failure);
        }
    }
}
