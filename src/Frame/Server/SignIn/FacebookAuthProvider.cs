/*
 * Signs in and links accounts with the token of the platform's Facebook sign-in. The provider
 * picks that platform from the list and wraps it in FacebookAuthModule, which starts the library
 * and logs in. Init has to come first, then ObtainIdentity, and only then the requests that carry
 * the token.
 */
using BackendHttp;
using Brimvale.Engine.Storage;

namespace Zarnok.Backend.Server;

public sealed class FacebookAuthProvider(
    BackendServer backend, IStoredSettings stored, BackendLog log, IReadOnlyList<IPlatformSignIn> platforms)
    : BackendAuthProvider(backend, stored, log)
{
    readonly FacebookAuthModule _module = new(platforms.FirstOrDefault(platform => platform.Platform == ESignInPlatform.Facebook), log);

    protected override string Name => "facebook";
    protected override string UnlinkedMessage => "Facebook unlinked";

    /// <summary>
    /// Built anew at each read, so a request gets the token of that moment.
    /// </summary>
    AccountFacebook Account => new() { Token = _module.AccessToken };

    public override void Init() => _module.Init("public_profile", "email");

    protected override Task<LinkResult> ObtainIdentity() => _module.LogIn();

    protected override Task SendLink(BackendHttpClient client) => client.LinkFacebookAsync(new LinkFacebookRequest { Account = Account });

    protected override Task SendUnlink(BackendHttpClient client) => client.UnlinkFacebookAsync(new AccountFacebook { Token = "" });

    protected override Task SendAuthenticate(BackendHttpClient client) =>
        client.AuthenticateFacebookAsync(new AuthenticateFacebookRequest { Account = Account });
}

/// <summary>Every login fails while the platform's library has not started.</summary>
sealed class FacebookAuthModule(IPlatformSignIn? platform, BackendLog log)
{
    bool _isStarted;

    public string? AccessToken => platform?.Token;

    public void Init(params string[] readPermissions)
    {
        // Comparing with true turns the null of an absent platform into false.
        _isStarted = platform?.Init(readPermissions) == true;
        if (!_isStarted) log.Warning("Failed to Initialize the Facebook SDK");
    }

    /// <summary>
    /// A token that is already there counts as success, without a new sign-in. Past the first check
    /// platform can't be null, since _isStarted is true only after its Init returned true.
    /// </summary>
    public async Task<LinkResult> LogIn() =>
        !_isStarted ? LinkResult.Fail : AccessToken != null ? LinkResult.Success : (await platform!.SignIn()).Result;
}
