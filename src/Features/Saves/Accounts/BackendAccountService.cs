/*
 * Logs the player in and out, deletes the account and settles what happens when a login meets an
 * existing account. Log-in, log-out and deletion run through Request, which lets one in at a time
 * and afterwards lets saves be sent again. During a login the backend gets this object as its
 * merge handler, so MergeAccounts can run inside Link and leaves word in _hasBackedOut. If the
 * other account stays, OnAccountsMerged drops this device's data and asks for a restart.
 */
using BackendHttp;
using Brimvale.Common.Accounts;
using Brimvale.Common.Data;
using Brimvale.Common.Localization;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Accounts;

public sealed class BackendAccountService : IAccountService, IBackendAccountMergeHandler, IDisposable
{
    const string Failed = "account.failed", NoServer = "account.noServer", Unsent = "account.unsent";

    readonly BackendServer _backendServer;
    readonly BackendEnvironments _environments;
    readonly IDataHandler _dataHandler;
    readonly AccountChooser _chooser;
    readonly ILocalizationService _texts;
    readonly ILog _log;
    bool _isBusy;
    /// <summary>
    /// Set when the player cancels the choice between accounts, so that Link reports no error for
    /// it.
    /// </summary>
    bool _hasBackedOut;

    public BackendAccountService(BackendServer backendServer, BackendEnvironments environments, IDataHandler dataHandler,
        AccountChooser chooser, ILocalizationService texts, ILog log)
    {
        (_backendServer, _environments, _dataHandler) = (backendServer, environments, dataHandler);
        (_chooser, _texts, _log) = (chooser, texts, log);
        backendServer.OnAccountMerged += OnAccountsMerged;
    }

    /// <summary>
    /// Raised after a merge that keeps the other account. Log-out and deletion don't raise it;
    /// their callers act on the result.
    /// </summary>
    public event Action? RebootRequired;

    public bool IsReachable => _environments.IsReachable;
    /// <summary>
    /// Null when there is no address or the server runs on this machine.
    /// </summary>
    public string? RemoteHost => _environments.Current?.Address is { IsLoopback: false } address ? address.Host : null;

    EmailPasswordAuthProvider? Email => _backendServer.GetAuthProvider<EmailPasswordAuthProvider>();
    GooglePlayAuthProvider? Google => _backendServer.GetAuthProvider<GooglePlayAuthProvider>();

    /// <summary>
    /// Without a current environment Google is still chosen if it is available.
    /// </summary>
    public ELoginType GetLoginType() =>
        Google is { IsAvailable: true } && _environments.Current?.Type is not (BackendEnvironmentType.Dev or BackendEnvironmentType.Staging)
            ? ELoginType.Google
            : ELoginType.Email;

    public bool IsLoggedIn() => (GetLoginType() == ELoginType.Google ? Google?.IsLinked() : Email?.IsLinked()) == true;

    public string GetUserId() => _backendServer.UserId;

    public void SetEmailCredentials(string email, string password) => Email?.SetEmailAndPassword(email, password);

    /// <summary>
    /// The switch only picks the function; linking starts once Request has let it through.
    /// </summary>
    public Task<RequestResult> LogIn(ELoginType loginType) => Request(loginType switch
    {
        ELoginType.Apple => Link<AppleAuthProvider>,
        ELoginType.Google => Link<GooglePlayAuthProvider>,
        ELoginType.Email => Link<EmailPasswordAuthProvider>,
        _ => () => Task.FromResult(Refusal(Failed)),
    });

    public Task<RequestResult> LogOut() => Request(async () =>
    {
        // Leave gives up the data on this device, so the server must hold it all first.
        if (!await _dataHandler.SendEverything()) return Refusal(Unsent);
        if (!await CanBeFoundAgain()) return Refusal(Failed);

        // The game ran on meanwhile, and may have granted something.
        return await _dataHandler.SendEverything() ? Leave() : Refusal(Unsent);
    });

    public Task<RequestResult> DeleteAccount() => Request(async () =>
    {
        try
        {
            // A save sent after the deletion would sign the device in again, to a new account.
            await _dataHandler.HoldSending();
            await _backendServer.Client!.DeleteAccountAsync(new DeleteAccountRequest());
            return Leave();
        }
        catch (Exception failure)
        {
            _log.Warning($"An error occurred. {failure.Message}");
            // An ApiResponseException means that the server answered and refused; anything else
            // counts as not reaching it.
            return Refusal(failure is ApiResponseException ? Failed : NoServer);
        }
    });

    public async Task<AccountMergeOption> MergeAccounts(BackendHttpClient currentClient, BackendHttpClient newClient)
    {
        try
        {
            var option = await _chooser.Choose(newClient);
            // Only a choice to cancel counts as backing out. A failure also returns Cancel below,
            // but leaves the flag false, so the player gets a message.
            _hasBackedOut = option == AccountMergeOption.Cancel;
            // From the merge on, this device signs in to the other account, which none of these saves may reach.
            if (option == AccountMergeOption.KeepOther) await _dataHandler.HoldSending();
            return option;
        }
        catch (Exception failure)
        {
            _log.Warning($"Failed to merge accounts: {failure.Message}");
            return AccountMergeOption.Cancel;
        }
    }

    public void Dispose() => _backendServer.OnAccountMerged -= OnAccountsMerged;

    /// <summary>One at a time, and only with a session.</summary>
    async Task<RequestResult> Request(Func<Task<RequestResult>> request)
    {
        // Returns before the try: the finally block would otherwise clear the flag of the request
        // still running and release its hold on sending.
        if (_isBusy) return Refusal(Failed);
        (_isBusy, _hasBackedOut) = (true, false);
        try
        {
            if (_backendServer.IsOnline) return await request();
            // With the network there but no session, or in a serverless environment, the server is
            // named as the cause, not the connection.
            return Refusal(IsReachable || _environments.IsServerless ? NoServer : "settings.noInternet");
        }
        finally
        {
            _isBusy = false;
            Email?.EndAttempt();
            // Lifts the hold that a deletion or a merge has put on sending, also when the request
            // failed or threw.
            _dataHandler.ResumeSending();
        }
    }

    async Task<RequestResult> Link<T>() where T : BackendAuthProvider
    {
        if (await _backendServer.LinkProvider<T>(this)) return new RequestResult(true);
        // The order of the cases matters: 429 and a wrong password are also ApiResponseExceptions,
        // and must be matched before the general one. A rejected sign-in speaks of a password only
        // for email. A failure without a recorded cause gets the general text.
        return _hasBackedOut ? new RequestResult(false) : Refusal(_backendServer.GetAuthProvider<T>()?.LastFailure switch
        {
            ApiResponseException { StatusCode: 429 } => "account.tooMany",
            ApiResponseException { IsUnauthenticated: true } when typeof(T) == typeof(EmailPasswordAuthProvider) => "account.wrongPassword",
            null or ApiResponseException => Failed,
            _ => NoServer,
        });
    }

    /// <summary>If the account was deleted elsewhere, this device has a new one without an address, which logging out would lose.</summary>
    async Task<bool> CanBeFoundAgain()
    {
        try
        {
            var account = await _backendServer.Client!.GetAccountAsync();
            var hasIdentity = !string.IsNullOrEmpty(account.Email) || !string.IsNullOrEmpty(account.User?.GoogleId);
            if (!hasIdentity) _backendServer.SetProvidersUnlinked();
            return hasIdentity;
        }
        catch (Exception failure)
        {
            _log.Warning($"An error occurred. {failure.Message}");
            // When the server can't confirm an identity, the log-out is refused, since the account
            // might be lost with it.
            return false;
        }
    }

    /// <summary>
    /// The last step of log-out and deletion, taken when the server has everything or the account
    /// is gone.
    /// </summary>
    RequestResult Leave()
    {
        _dataHandler.Abandon();
        _backendServer.ClearUserData();
        return new RequestResult(true);
    }

    /// <summary>
    /// A failure with a text for the player, unlike the bare false that Link returns after a
    /// cancelled choice.
    /// </summary>
    RequestResult Refusal(string key) => new(false, _texts.GetTranslation(key));

    void OnAccountsMerged(AccountMergeOption option)
    {
        // With any other option this device keeps its account, and so its data.
        if (option != AccountMergeOption.KeepOther) return;
        _dataHandler.Abandon();
        // The handler is removed before the restart is asked for, so this object doesn't act on a
        // further merge. Being disposed again later does no harm.
        Dispose();
        RebootRequired?.Invoke();
    }
}
