namespace Brimvale.Engine.Platform;

/// <summary>The life of the program. The window reports to it; a test calls the same methods.</summary>
public sealed class Application
{
    /// <summary>Raised with true when the window gains the keyboard and with false when it loses it.</summary>
    public event Action<bool>? FocusChanged;

    /// <summary>Raised with true when the window is minimised and with false when it comes back.</summary>
    public event Action<bool>? PauseChanged;

    /// <summary>Raised once, as the last chance to save.</summary>
    public event Action? Quitting;

    public string Version { get; set; } = typeof(Application).Assembly.GetName().Version!.ToString(3);

    /// <summary>What stores and servers know the program by.</summary>
    public string Identifier { get; set; } = "brimvale";

    /// <summary>True in the Debug configuration. A test that plays a release sets it before anything is installed.</summary>
#if DEBUG
    public bool IsDevelopmentBuild { get; set; } = true;
#else
    public bool IsDevelopmentBuild { get; set; }
#endif

    public string SystemName => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    public bool IsFocused { get; private set; } = true;

    public bool IsPaused { get; private set; }

    public bool HasQuit { get; private set; }

    public void SetFocused(bool focused)
    {
        if (IsFocused == focused) return;
        IsFocused = focused;
        FocusChanged?.Invoke(focused);
    }

    public void SetPaused(bool paused)
    {
        if (IsPaused == paused) return;
        IsPaused = paused;
        PauseChanged?.Invoke(paused);
    }

    /// <summary>Ends the program after the current step.</summary>
    public void Quit()
    {
        if (HasQuit) return;
        HasQuit = true;
        Quitting?.Invoke();
    }
}
