namespace Zarnok.Debugging;

/// <summary>A message in front of the debugger.</summary>
public sealed class DebuggerPopupConfig
{
    const string NoIdentifier = "00000000-0000-0000-0000-000000000000";

    public string title = "Warning";
    public string? message;
    public bool showCancelButton = true;
    public string cancelText = "Cancel";
    public Action? cancelCallback;
    public bool showConfirmButton = true;
    public string confirmText = "Confirm";
    public Action? confirmCallback;
    public bool showIdfv;
    public string idfv = NoIdentifier;
    public bool showIdfa;
    public string idfa = NoIdentifier;
}
