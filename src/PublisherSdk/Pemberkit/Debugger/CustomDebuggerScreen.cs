namespace Zarnok.Debugging;

/// <summary>The page that a <see cref="CustomDebugger"/> fills.</summary>
public sealed class CustomDebuggerScreen : Screen
{
    readonly CustomDebugger _debugger;

    public CustomDebuggerScreen(CustomDebugger debugger)
    {
        _debugger = debugger;
        image = debugger.Picture;
        title = debugger.GetTitle();
        orderIndex = debugger.GetOrderIndex();
        debugger.SetupScreen(this);
    }

    public override void OnScreenShow()
    {
        if (_debugger.ReSetupScreenOnShown) ReSetupScreen();
        else RefreshWidgets();
    }

    public void ReSetupScreen()
    {
        ClearDisplay();
        _debugger.SetupScreen(this);
    }
}
