/*
 * Signs a player in, or links and unlinks their account, by email and password. The credentials
 * live in one field: SetEmailAndPassword fills it, ObtainIdentity checks that both parts are
 * there, SendLink and SendAuthenticate send it, and EndAttempt empties it. Nothing here asks the
 * player, so they have to be set before each attempt.
 */
using BackendHttp;
using Brimvale.Engine.Storage;

namespace Zarnok.Backend.Server;

public sealed class EmailPasswordAuthProvider(BackendServer backend, IStoredSettings stored, BackendLog log)
    : BackendAuthProvider(backend, stored, log)
{
    AccountEmail _account = new();

    protected override string Name => "email/password";
    protected override string LinkedMessage => "Succesfully linked with email/password!";
    protected override string LinkFailedMessage => "Failed To link with email/password. -> ";
    protected override string UnlinkedMessage => "Email unlinked";

    /// <summary>For the next attempt only.</summary>
    public void SetEmailAndPassword(string email, string password) => _account = new AccountEmail { Email = email, Password = password };

    public override void EndAttempt() => _account = new AccountEmail();

    protected override Task<LinkResult> ObtainIdentity()
    {
        var isSet = !string.IsNullOrEmpty(_account.Email) && !string.IsNullOrEmpty(_account.Password);
        if (!isSet) Log.Error("Email and password wasn't set correctly!");
        return Task.FromResult(isSet ? LinkResult.Success : LinkResult.Fail);
    }

    protected override Task SendLink(BackendHttpClient client) => client.LinkEmailAsync(_account);

    /// <summary>
    /// Asks the server for the account's email first, so unlinking needs no credentials in
    /// _account.
    /// </summary>
    protected override async Task SendUnlink(BackendHttpClient client) =>
        await client.UnlinkEmailAsync(new AccountEmail { Email = (await client.GetAccountAsync()).Email });

    protected override Task SendAuthenticate(BackendHttpClient client)
    {
        // Set just before sending, so the request carries the session that the backend holds at
        // that moment.
        _account.FormerSession = Backend.FormerSession;
        return client.AuthenticateEmailAsync(new AuthenticateEmailRequest { Account = _account, Create = false });
    }
}
