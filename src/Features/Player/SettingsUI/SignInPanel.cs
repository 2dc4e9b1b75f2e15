/*
 * Signs the player in by address and password. Input is checked here first, and a mistake is shown
 * beside the form with the focus on the field at fault. Valid input goes to the account service
 * while the form is locked; success calls OnSignedIn and closes the panel, failure shows the
 * service's message.
 */
using Brimvale.Common.Accounts;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Settings;

public sealed record SignInPanelData(Action OnSignedIn) : UIPanelData;

/// <summary>The form for address and password. It stays open to show a mistake.</summary>
public sealed class SignInPanel : UIPanel<SignInPanelData>
{
    const int ShortestPassword = 8;

    TextField _email, _password;
    Text _mistake, _note;
    CanvasGroup _form;
    SceneObject _spinner;
    IAccountService _account;

    void Construct(IAccountService account) => _account = account;

    public override void OnShowStart()
    {
        // The note names the remote host if there is one, and otherwise says the account is kept
        // here.
        if (_account.RemoteHost is { } host) _note.SetKey("account.note.server", host);
        else _note.SetKey("account.note.here");
    }

    protected override void OnShowEnd() => _email.Focus();

    protected override void OnHideStart() => World.Interface.Focused?.Blur();

    static bool IsAddress(string text) => text.Split('@') is [{ Length: > 0 }, { Length: > 0 }] && !text.Any(char.IsWhiteSpace);

    void OnTyped(string text) => _mistake.Value = "";

    void OnEmailEntered(string text) => _password.Focus();

    void OnPasswordEntered(string text) => BUTTON_SignIn().LogFailure();

    async Task BUTTON_SignIn()
    {
        var address = _email.Value.Trim();
        // The address is checked first, so only one mistake shows at a time. It is trimmed; the
        // password is taken as typed, and one of 7 characters is refused.
        if (!IsAddress(address)) Complain(_email, "account.badEmail");
        else if (_password.Value.Length < ShortestPassword) Complain(_password, "account.shortPassword", ShortestPassword);
        else await SignIn(address);
    }

    void Complain(TextField field, string key, params object[] values)
    {
        _mistake.SetKey(key, values);
        field.Focus();
    }

    async Task SignIn(string address)
    {
        _account.SetEmailCredentials(address, _password.Value);
        // Cleared only after the credentials are handed over, so the password does not stay in the
        // field.
        _password.Value = _mistake.Value = "";
        World.Interface.Focused?.Blur();
        ShowWaiting(true);
        var result = await _account.LogIn(ELoginType.Email);
        // The panel may have gone during the wait; its controls must not be touched then.
        if (Lifetime.IsCancellationRequested) return;

        ShowWaiting(false);
        if (result.Success)
        {
            _panelData.OnSignedIn();
            Close();
            return;
        }
        _mistake.Value = result.Message;
        // A failure without a message leaves the form as it is, ready for another try.
        if (result.Message != "") _password.Focus();
    }

    void ShowWaiting(bool isWaiting)
    {
        _form.Interactable = !isWaiting;
        _spinner.SetActive(isWaiting);
    }
}
