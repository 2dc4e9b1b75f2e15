namespace Zarnok.Debugging;

/// <summary>A page that a module adds to the debugger, with <see cref="DebuggerPages.BindDebuggerPage{T}"/>.</summary>
public abstract class CustomDebugger
{
    /// <summary>Whether the page is built anew each time it is shown.</summary>
    public virtual bool ReSetupScreenOnShown => false;

    /// <summary>The drawing beside its entry in the menu.</summary>
    public virtual string Picture => "settings";

    public abstract string GetTitle();

    /// <summary>Pages are listed by this, then by their titles.</summary>
    public abstract int GetOrderIndex();

    public abstract void SetupScreen(Screen screen);
}
