using Zarnok.Debugging;

namespace Zarnok.Live.Debugger;

/// <summary>The debugger's page that leads to the screen of live operations.</summary>
public sealed class KestrovaDebugger(Kestrova kestrova, Debugging.Debugger debugger) : CustomDebugger
{
    Widget? _button;

    public override string Picture => "out-badge-wheel";

    public override string GetTitle() => "Kestrova";

    public override int GetOrderIndex() => 0;

    public override void SetupScreen(Screen screen)
    {
        if (kestrova.IsInitialized)
        {
            screen.Button("Open Kestrova Debugger", Open);
            return;
        }
        _button = screen.Button("!!! Kestrova hasn't been initialized", null);
        kestrova.SubscribeOnInitFinishedEvent(OnInitialized);

        void OnInitialized()
        {
            kestrova.UnSubscribeOnInitFinishedEvent(OnInitialized);
            _button.SetActive(false);
            SetupScreen(screen);
        }
    }

    // The debugger would cover the screen, and the popups and breaks that its triggers lead to.
    void Open()
    {
        debugger.TryClose();
        kestrova.KestrovaDebuggerManager.ShowDebugScreen();
    }
}
