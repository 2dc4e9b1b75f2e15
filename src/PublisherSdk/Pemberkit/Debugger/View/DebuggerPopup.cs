/*
 * Shows one popup of the debugger and reports how it was answered. `Show` copies the config into
 * the texts and buttons, and the two button handlers pass the choice to `Debugger.AnswerPopup`.
 * The popup does not hide itself on an answer; it changes only when `Show` is called again.
 */
using Brimvale.Engine.Interface;

namespace Zarnok.Debugging;

public sealed class DebuggerPopup : Component
{
    Text _title;
    Text _message;
    SceneObject _cancelButton;
    Text _cancelLabel;
    SceneObject _confirmButton;
    Text _confirmLabel;

    Debugger _debugger;

    void Construct(Debugger debugger) => _debugger = debugger;

    public void Show(DebuggerPopupConfig? config)
    {
        // Comes before the null check so that null hides the popup; its old texts then stay as
        // they were.
        Object.SetActive(config != null);
        if (config == null) return;
        _title.Value = config.title;
        _message.Value = config.message + (config.showIdfv ? $"\n\nIDFV: {config.idfv}" : "")
            + (config.showIdfa ? $"\n\nIDFA: {config.idfa}" : "");
        _cancelButton.SetActive(config.showCancelButton);
        _cancelLabel.Value = config.cancelText;
        _confirmButton.SetActive(config.showConfirmButton);
        _confirmLabel.Value = config.confirmText;
    }

    void BUTTON_Cancel() => _debugger.AnswerPopup(confirmed: false);

    void BUTTON_Confirm() => _debugger.AnswerPopup(confirmed: true);
}
