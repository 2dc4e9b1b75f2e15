/*
 * Supplies the Apple steps that the base class calls to link, unlink and authenticate. Init picks
 * the platform, and until it finds one ObtainIdentity fails. ObtainIdentity leaves the identity in
 * a field from which the requests to link and authenticate take their token. In a merge, Link and
 * then Authenticate both ask for it, so a good one is reused until EndAttempt drops it.
 */
using System.Buffers.Text;
using System.Text;
using BackendHttp;
using Brimvale.Engine.Storage;
using Newtonsoft.Json;

namespace Zarnok.Backend.Server;

/// <summary>The identity is kept in memory only, and is asked for again once it has expired or was revoked.</summary>
public sealed class AppleAuthProvider(
    BackendServer backend, IStoredSettings stored, BackendLog log, IReadOnlyList<IPlatformSignIn> platforms, TrustedTime time)
    : BackendAuthProvider(backend, stored, log)
{
    IPlatformSignIn? _platform;
    PlatformIdentity? _identity;

    protected override string Name => "Apple";

    AccountApple Account => new() { Token = _identity?.Token };

    public override void Init()
    {
        // Init runs at each StartServer, so the old subscription goes first; otherwise OnRevoked
        // could be attached twice.
        _platform?.Revoked -= OnRevoked;
        _platform = platforms.FirstOrDefault(platform => platform.Platform == ESignInPlatform.Apple && platform.Init());
        _platform?.Revoked += OnRevoked;
        if (_platform == null) Log.Info("AppleAuth: platform not supported");
    }

    public override void Tick() => _platform?.Update();

    public override void EndAttempt() => _identity = null;

    protected override async Task<LinkResult> ObtainIdentity()
    {
        if (_platform == null) return LinkResult.Fail;
        if (_identity is { } held && await IsStillGood(held)) return LinkResult.Success;

        // The quick way is tried first, and any result but success, even a cancel, leads on to the
        // full sign-in, whose result is final.
        var result = Take(await _platform.SignIn(isQuick: true), "Quick Apple Login Failed ");
        return result == LinkResult.Success ? result : Take(await _platform.SignIn(), "Sign in with Apple failed ");
    }

    protected override Task SendLink(BackendHttpClient client) => client.LinkAppleAsync(Account);

    protected override Task SendUnlink(BackendHttpClient client) => client.UnlinkAppleAsync(new AccountApple { Token = "" });

    protected override Task SendAuthenticate(BackendHttpClient client) =>
        client.AuthenticateAppleAsync(new AuthenticateAppleRequest { Account = Account, Create = false });

    /// <summary>
    /// Keeps the identity only if it succeeded and has a token, else clears the held one. Success
    /// with an empty token becomes Fail; other results pass through unchanged.
    /// </summary>
    LinkResult Take(PlatformIdentity identity, string failed)
    {
        _identity = identity is { Result: LinkResult.Success, Token.Length: > 0 } ? identity : null;
        if (_identity != null) Log.Info("Apple token obtained");
        else Log.Warning(identity.Result == LinkResult.Success ? "Failed to retrieve Apple id credential" : failed + identity.Error);
        return _identity == null && identity.Result == LinkResult.Success ? LinkResult.Fail : identity.Result;
    }

    async Task<bool> IsStillGood(PlatformIdentity identity)
    {
        try
        {
            // The claims are the second of the token's dot-separated parts. For "abc" there is no
            // such part, so the payload is empty, nothing is deserialized and the comparison with
            // null gives false. The platform is asked only if the token has not expired.
            var payload = Encoding.UTF8.GetString(Base64Url.DecodeFromChars(identity.Token.Split('.').ElementAtOrDefault(1)));
            return JsonConvert.DeserializeObject<AppleToken>(payload)?.exp > time.Timestamp
                && await _platform!.IsAuthorized(identity.UserId);
        }
        catch (Exception failure)
        {
            Log.Warning(failure is FormatException or JsonException
                ? "Failed to parse saved token"
                : $"Error while trying to get credential state for AppleID {failure.Message}");
            // Not fatal: ObtainIdentity then signs in again.
            return false;
        }
    }

    void OnRevoked()
    {
        Log.Warning("Apple credentials revoked! ");
        _identity = null;
    }

    /// <summary>What a token says of itself. Its signature is not checked here, so nothing but its expiry is used.</summary>
    sealed record AppleToken(string? iss, string? aud, long exp, long iat);
}
