/*
 * Asks the player to confirm something and runs the caller's action on yes. Both buttons end in
 * Answer, which accepts one answer per showing. The two concrete panels differ only in the
 * interface they are opened by.
 */
using Brimvale.Common.Settings;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Settings;

/// <summary>A question with yes and no.</summary>
public abstract class AConfirmationPanel : UIPanel<ConfirmationPanelData>
{
    Text? _sentence;
    UIWindow? _window;
    UIButton? _confirm;
    bool _isAnswered;

    public override void OnShowStart()
    {
        _isAnswered = false;
        // Without a warning or a deed, the panel keeps the texts it has.
        if (_panelData?.Warning is { } warning) _sentence?.SetKey(warning);
        if (_panelData?.Deed is var (title, button)) (_window!.Title, _confirm!.Text) = (title, button);
    }

    protected void BUTTON_Confirm() => Answer(_panelData?.OnConfirm);

    protected void BUTTON_Cancel() => Answer(null);

    // A second tap while the window shrinks away must not answer again.
    void Answer(Action? consequence)
    {
        if (_isAnswered) return;
        _isAnswered = true;
        // Runs before Close, so the panel is still open during the action.
        consequence?.Invoke();
        Close();
    }
}

public sealed class ConfirmationPanel : AConfirmationPanel, IConfirmationPanel;

public sealed class DeleteConfirmationPanel : AConfirmationPanel, IDeleteConfirmationPanel;
