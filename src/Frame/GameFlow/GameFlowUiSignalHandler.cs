using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Launcher.GameFlow.UI;

/// <summary>Lives in the main menu's scene and opens the hub when the flow says so.</summary>
public sealed class GameFlowUiSignalHandler(SignalBus signalBus, IPanelService panelService) : IInitializable, IDisposable
{
    public void Initialize()
    {
        signalBus.Subscribe<OpenMainMenuPanelSignal>(OnOpenMainMenuPanel);
        signalBus.Subscribe<DisposePanelServiceSignal>(panelService.Dispose);
    }

    public void Dispose()
    {
        signalBus.Unsubscribe<OpenMainMenuPanelSignal>(OnOpenMainMenuPanel);
        signalBus.Unsubscribe<DisposePanelServiceSignal>(panelService.Dispose);
    }

    void OnOpenMainMenuPanel(OpenMainMenuPanelSignal signal) => panelService.Open<IMainMenuPanel>(new UIMainMenuPanelData(signal.PanelToOpen));
}
