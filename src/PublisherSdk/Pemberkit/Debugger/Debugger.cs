namespace Zarnok.Debugging;

/// <summary>A stack of pages for testers, in front of the game. Only a development build has it.</summary>
/// <remarks>It exists before the first frame, which must not wait for the rest of the SDK.</remarks>
public sealed class Debugger(Lazy<DebuggerGate> gate, Lazy<ZarnokLog> log)
{
    readonly Dictionary<Func<CustomDebugger>, CustomDebuggerScreen?> _pages = [];
    readonly List<Screen> _stack = [];
    readonly Screen _home = new() { title = "Debugger" };

    /// <summary>Raised when it has opened or closed, or shows another page or popup.</summary>
    public event Action? Changed;

    public bool IsOpen => _stack.Count > 0;
    public Screen? Top => _stack.LastOrDefault();
    public DebuggerPopupConfig? Popup { get; private set; }

    /// <summary>Opens it if this device may, and otherwise says why not.</summary>
    public void TryOpen() => gate.Value.Ask(Open, DisplayPopup);

    public void TryClose() => Turn(_stack.Clear);

    public void Show(Screen screen)
    {
        Open();
        Turn(() => _stack.Add(screen));
    }

    /// <summary>On the home page this closes the debugger.</summary>
    public void Previous()
    {
        if (IsOpen) Turn(() => _stack.RemoveAt(_stack.Count - 1));
    }

    public void Toggle(Screen screen)
    {
        if (Top == screen) Previous();
        else Show(screen);
    }

    public void DisplayPopup(string message) => DisplayPopup("Warning", message);

    public void DisplayPopup(string title, string message) =>
        DisplayPopup(new DebuggerPopupConfig { title = title, message = message, showCancelButton = false, confirmText = "Ok" });

    public void DisplayPopup(DebuggerPopupConfig config)
    {
        Popup = config;
        Changed?.Invoke();
    }

    public void AnswerPopup(bool confirmed)
    {
        var popup = Popup;
        Popup = null;
        Changed?.Invoke();
        (confirmed ? popup?.confirmCallback : popup?.cancelCallback)?.Invoke();
    }

    internal void AddPage(Func<CustomDebugger> make) => _pages[make] = null;

    /// <summary>The page's services are gone, so nothing may show it or lead to it any longer.</summary>
    internal void RemovePage(Func<CustomDebugger> make)
    {
        if (_pages.Remove(make, out var screen) && screen != null) TryClose();
    }

    void Open()
    {
        if (IsOpen) return;
        ListPages();
        Turn(() => _stack.Add(_home));
    }

    void Turn(Action changeStack)
    {
        Top?.OnScreenHide();
        changeStack();
        Top?.OnScreenShow();
        Changed?.Invoke();
    }

    void ListPages()
    {
        foreach (var make in _pages.Keys.ToList()) _pages[make] ??= SetUp(make);

        _home.ClearDisplay();
        foreach (var page in _pages.Values.OfType<Screen>().Order().ThenBy(page => page.title, StringComparer.Ordinal))
            _home.MenuItem(page.title, page.image, page.imageColor, () => Show(page.mainSubScreen ?? page), page.Counter);
    }

    // The debugger is wanted most when something is broken, so one page that fails keeps no other from opening.
    CustomDebuggerScreen? SetUp(Func<CustomDebugger> make)
    {
        try
        {
            var page = make();
            log.Value.LogDebug(Module.COMMON, "DebugCustomUtility", $"CustomDebugger '{page.GetType().Name}' found");
            return new CustomDebuggerScreen(page);
        }
        catch (Exception failure)
        {
            log.Value.LogError(Module.COMMON, nameof(DebuggerCanvas), $"A page could not be set up: {failure}");
            return null;
        }
    }
}
