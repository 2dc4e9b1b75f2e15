/*
 * Signs in and links accounts with the token of the platform's Google sign-in. Init starts the
 * library and sets IsAvailable, ObtainIdentity sees to it that there is a token, and the requests
 * send it. EndAttempt and Unlink sign out at the platform again.
 */
using BackendHttp;
using Brimvale.Engine.Storage;

namespace Zarnok.Backend.Server;

public sealed class GooglePlayAuthProvider(
    BackendServer backend, IStoredSettings stored, BackendLog log, IReadOnlyList<IPlatformSignIn> platforms)
    : BackendAuthProvider(backend, stored, log)
{
    readonly IPlatformSignIn? _platform = platforms.FirstOrDefault(platform => platform.Platform == ESignInPlatform.Google);

    public bool IsAvailable { get; private set; }

    protected override string Name => "Google Play Games";

    AccountGoogle Account => new() { Token = _platform!.Token };

    public override void Init() => IsAvailable = _platform?.Init("server_auth_code", "email", "id_token") == true;

    public override void EndAttempt()
    {
        // A token left over from an attempt without a link would let the next ObtainIdentity
        // succeed at once, with the same player.
        if (!IsLinked()) _platform?.SignOut();
    }

    public override async Task<bool> Unlink()
    {
        var isUnlinked = await base.Unlink();
        // Signs out even if base.Unlink returned false; the caller still gets that result.
        _platform?.SignOut();
        return isUnlinked;
    }

    protected override async Task<LinkResult> ObtainIdentity() =>
        !IsAvailable ? LinkResult.Fail : _platform!.Token != null ? LinkResult.Success : (await _platform.SignIn()).Result;

    protected override Task SendLink(BackendHttpClient client) => client.LinkGoogleAsync(Account);

    protected override Task SendUnlink(BackendHttpClient client) => client.UnlinkGoogleAsync(new AccountGoogle { Token = "" });

    protected override Task SendAuthenticate(BackendHttpClient client) =>
        client.AuthenticateGoogleAsync(new AuthenticateGoogleRequest { Account = Account });
}
