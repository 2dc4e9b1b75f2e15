/*
 * Shows the player's number and handles login, logout and account deletion. Logout and deletion
 * first check the connection, then ask for confirmation, then run behind a spinner and reboot the
 * game on success. Login goes through the sign-in panel for email accounts and straight to the
 * account service for other types. The service can also demand a reboot by an event, which is
 * listened to from the first login or request on.
 */
using Brimvale.Common.Accounts;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Server;
using Brimvale.Common.Settings;
using Brimvale.Engine.Interface;
using Brimvale.UI.Purchases;

namespace Brimvale.UI.Settings;

/// <summary>The lower part of the settings: the player's number and, in a game with accounts, signing in and out.</summary>
public sealed class UIAccountSettings : Component
{
    const float MessageSeconds = 2;

    SceneObject _userIdGroup;
    Text _userIdText;
    SceneObject _loginButton;
    SceneObject _logoutDeleteGroup;
    StringWithTranslation _noInternetString;
    StringWithTranslation _copiedString;

    IPanelService _panels;
    IPopupTextMessageService _messages;
    ILocalizationService _localization;
    IGameFlowService _gameFlow;
    IServerService _server;
    IAccountService? _account;

    /// <summary>
    /// The account's id comes first; the server's stands in when there is no account service or it
    /// gives null.
    /// </summary>
    string UserId => _account?.GetUserId() ?? _server.GetUserId();

    void Construct(
        IPanelService panels,
        IPopupTextMessageService messages,
        ILocalizationService localization,
        IGameFlowService gameFlow,
        IServerService server,
        IAccountService? account = null)
    {
        _panels = panels;
        _messages = messages;
        _localization = localization;
        _gameFlow = gameFlow;
        _server = server;
        _account = account;
    }

    public void Refresh() => UpdateLayout(_account?.IsLoggedIn() == true);

    /// <summary>
    /// The service may outlive this component and would otherwise keep calling it.
    /// </summary>
    protected override void OnDestroyed() => _account?.RebootRequired -= Reboot;

    void UpdateLayout(bool isLoggedIn)
    {
        _userIdGroup.SetActive(UserId != "");
        _userIdText.Value = UserId;
        // Without an account service both this button and the logout group stay hidden.
        _loginButton.SetActive(_account != null && !isLoggedIn);
        _logoutDeleteGroup.SetActive(isLoggedIn);
    }

    void BUTTON_CopyUserId()
    {
        World.Device.Clipboard = UserId;
        Say(_localization.GetTranslation(_copiedString));
    }

    void BUTTON_Login()
    {
        // Needed here as well, because the sign-in panel calls the service itself and does not
        // pass through BehindSpinner.
        ListenForReboot();
        if (_account!.GetLoginType() == ELoginType.Email) _panels.Open<SignInPanel>(new SignInPanelData(OnSignedIn));
        else LogIn().LogFailure();
    }

    void BUTTON_Logout()
    {
        // Checked before the question, so the player does not confirm something that cannot be
        // done offline.
        if (CheckOnline()) _panels.Open<IConfirmationPanel>(new ConfirmationPanelData(() => LogoutConfirmed().LogFailure()));
    }

    void BUTTON_Delete()
    {
        if (CheckOnline()) _panels.Open<IDeleteConfirmationPanel>(new DeleteConfirmationPanelData(() => DeleteConfirmed().LogFailure()));
    }

    async Task LogIn()
    {
        var result = await BehindSpinner(() => _account!.LogIn(_account.GetLoginType()));
        World.Log.Info($"Login result: {result.Success} {result.Message}");
        // A failure with an empty message is only logged; the player sees nothing.
        if (result.Success) UpdateLayout(isLoggedIn: true);
        else if (result.Message != "") Say(result.Message);
    }

    void OnSignedIn()
    {
        Refresh();
        Say(_localization.GetTranslation("account.signedIn"));
    }

    async Task LogoutConfirmed() => RebootOrExplain(await BehindSpinner(_account!.LogOut));

    async Task DeleteConfirmed() => RebootOrExplain(await BehindSpinner(_account!.DeleteAccount));

    // The spinner goes even when the request throws; it would lock the player out.
    async Task<RequestResult> BehindSpinner(Func<Task<RequestResult>> request)
    {
        var spinner = WaitingSpinner.Open(_panels);
        // Subscribed before the request starts, so an event raised while it runs is not missed.
        ListenForReboot();
        try
        {
            return await request();
        }
        finally
        {
            spinner.Close();
        }
    }

    /// <summary>
    /// Removing first keeps the handler subscribed once, however often this is called; removing one
    /// that is not there does nothing.
    /// </summary>
    void ListenForReboot()
    {
        _account!.RebootRequired -= Reboot;
        _account.RebootRequired += Reboot;
    }

    void RebootOrExplain(RequestResult result)
    {
        if (result.Success)
        {
            Reboot();
            return;
        }
        // After a failure the layout is read from the service again, since the player stays in the
        // menu.
        Refresh();
        Say(result.Message);
    }

    void Reboot()
    {
        // Unsubscribed first, so a further event does not start another reboot.
        _account!.RebootRequired -= Reboot;
        _gameFlow.RebootGame();
    }

    bool CheckOnline()
    {
        if (_account!.IsReachable) return true;
        Say(_localization.GetTranslation(_noInternetString));
        return false;
    }

    void Say(string message) => _messages.ShowMessage(message, MessageSeconds);
}
